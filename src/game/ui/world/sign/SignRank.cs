namespace OrvoGame.UI;

/// <summary>Where two signs meet, the higher one stays.</summary>
public enum SignRank : byte
{
    Name,
    Hint,
    News,
    Button,

    /// <summary>What the player has just asked for; of these the newest is always shown.</summary>
    Answer,
}
