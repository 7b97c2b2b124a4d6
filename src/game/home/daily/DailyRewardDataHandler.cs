using OrvoGame.Home;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

public static class DailyRewardDataHandler
{
    /// <summary>The gift for signing in; false when today's is taken.</summary>
    public static bool ClaimReward(bool isDouble)
    {
        var id = HomeManager.DailySys.GetDailyRewardReward();
        if (!HomeManager.DailySys.IsDailyRewardClaim())
            return false;
        HomeManager.PushOrb(id, isDouble ? 2 : 1, TextId.DailyGift, LootOrbQuality.Normal, false);
        return true;
    }
}
