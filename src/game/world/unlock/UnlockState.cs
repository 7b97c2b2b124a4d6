namespace OrvoGame.World.Unlock;

public enum UnlockState : byte
{
    Normal,

    /// <summary>Heals with enough blessing, or under a merge.</summary>
    Dead,

    /// <summary>Swallows blessing without a change.</summary>
    SuperDead,
}
