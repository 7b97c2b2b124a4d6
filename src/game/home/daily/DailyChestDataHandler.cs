using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

public static class DailyChestDataHandler
{
    /// <summary>Throws the chest from its raft onto the shore beside it. False while it isn't there yet.</summary>
    public static bool GetReward()
    {
        var daily = HomeManager.DailySys;
        if (!daily.IsDailyChestReady() || WorldManager.GetWorld() is not { } world)
            return false;
        var id = Configure.Home.DAILY_CHEST_ELEMENT_ID + daily.GetDailyChestBoxIndex() - 1;
        var raft = MatrixUtil.TileIndexToWorldPos(Configure.Home.DailyChestPosition);
        var quality = daily.IsDailyChestBig() ? LootOrbQuality.Level3 : LootOrbQuality.Normal;
        daily.DailyChestGenerateNext();
        var chest = world.GetElementLayer().PushElement(
            id, Configure.Home.DailyChestShore, isNew: true, canOrb: true, raft, TextId.DailyChest, quality);
        if (chest is not null)
            ArrowHelper.PlayLootArrow(MissionGuideHelper.OverHead, chest.GetTransform());
        return true;
    }
}
