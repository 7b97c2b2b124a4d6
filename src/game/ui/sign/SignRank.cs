namespace OrvoGame.UI;

/// <summary>Where two signs meet, the higher one stays.</summary>
public enum SignRank : byte
{
    Name,
    Hint,
    News,
    Button,
}
