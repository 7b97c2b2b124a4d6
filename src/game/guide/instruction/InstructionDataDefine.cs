namespace OrvoGame.Data.Instruction;

/// <summary>The things and workers that the tutorial's rules look out for.</summary>
public static class InstructionDataDefine
{
    /// <summary>The area that opens the last tabs of the shop.</summary>
    public const int ShopArea = 3;

    public const int GreenEgg = 7001100;
    public const int LifeFlower2 = 1001301;
    public const int LifePower1 = 1200101;
    public const int HouseBuildBase = 9900989;
    public const int HouseBuild1 = 1600101;
    public const int CoinBuildingId = 1700000;
    public const int NpcAngel1 = 1021;
    public const int CoinElementId = 1900101;

    /// <summary>In the orb that waits at home after the first levels: pairs of id and count.</summary>
    public static int[] GuideLevelRewardList => [CoinElementId, 1];
}
