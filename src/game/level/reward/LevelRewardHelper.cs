using OrvoGame.Config.Level;

namespace OrvoGame.Level;

/// <summary>Draws what a won level offers, each thing once until the reset. The id 0 means nothing.</summary>
public static class LevelRewardHelper
{
    public static void ResetRewardCalculator(int level)
    {
        GetCfg(level)?.FreeReward?.Reset();
        GetCfg(level)?.PayReward?.Reset();
    }

    public static void CreateFreeRewardItem(int level, out int rewardItemID, out int count) =>
        (rewardItemID, count) = GetCfg(level)?.FreeReward?.Calculate() is { } drawn ? (drawn.ID, drawn.Count) : (0, 0);

    /// <summary>What the table gives no price for isn't for sale.</summary>
    public static void CreatePayRewardItem(int level, out int rewardItemID, out int price, out int count) =>
        (rewardItemID, price, count) =
            GetCfg(level) is { } cfg && cfg.PayReward?.Calculate() is { } drawn
            && drawn.Index < cfg.PayRewardCost.Length
                ? (drawn.ID, cfg.PayRewardCost[drawn.Index], drawn.Count)
                : (0, 0, 0);

    private static CommonALevelCfgLine? GetCfg(int level) => LevelManager.GetLevelCfgByID(level) as CommonALevelCfgLine;
}
