namespace OrvoGame.Level;

/// <summary>How a thing is put to use.</summary>
internal enum GiftWay
{
    /// <summary>By itself, once and for all.</summary>
    Once,

    /// <summary>The same, but drawn from many.</summary>
    Luck,

    Tap,
    Work,
    Merge,
    Mend,
}
