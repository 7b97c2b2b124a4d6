namespace OrvoGame.World.Remind;

/// <summary>Each has a preference of its own that counts how often it was heeded.</summary>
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
