namespace OrvoGame.World;

/// <summary>The rarity of elements and workers.</summary>
public enum WorldQuality : byte
{
    None,
    Common,
    UnCommon,
    Rare,
    Epic,
    Legendary,
    Mythical,
}
