namespace OrvoGame.Level;

/// <summary>How a thing is put to use.</summary>
internal enum GiftWay
{
    /// <summary>By itself, once and for all.</summary>
    Once,
    Tap,
    Work,
    Merge,
    Mend,
}
