namespace OrvoGame.Player.Activity;

public enum ActivityStatus : byte
{
    /// <summary>There is nothing to show of it.</summary>
    Disable,

    /// <summary>Announced.</summary>
    Advance,

    /// <summary>Its island is open.</summary>
    Activate,

    /// <summary>Over; the server is asked for the player's rank.</summary>
    Checking,

    /// <summary>The reward for the rank waits.</summary>
    Reward,
}
