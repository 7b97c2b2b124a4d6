using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Map;

namespace OrvoGame.DataHandler;

public static class DailyChestDataHandler
{
    /// <summary>The part of the view, from its middle, where a chest and its arrow can well be seen.</summary>
    private static readonly Vector2 ClearView = new(0.8f, 0.65f);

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
        if (chest is null)
            return true;
        ArrowHelper.PlayLootArrow(MissionGuideHelper.OverHead, chest.GetTransform());
        var shore = chest.Location.Position;
        if (CameraDefine.IsOutside(MatrixUtil.TileIndexToWorldPos(shore), ClearView))
            world.GetMap().MoveTo(shore, 0.5f);
        return true;
    }
}
