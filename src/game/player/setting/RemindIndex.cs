namespace OrvoGame.World;

/// <summary>The hints that count how often they were followed.</summary>
public enum RemindIndex : byte
{
    ClickOrb_1200501,
    DragEgg_7001100,
    Collect_1001301,
    Collect,
    ClickOrb,
    ClickStar,
    ClickLootOrb,
    ClickFloating,
    ClickBone,
    ClickCoinBuild,
    ClickWoodBuild,
}
