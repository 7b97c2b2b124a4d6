using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

public static class DailyChestDataHandler
{
    /// <summary>So far from the middle, as a part of the view, a chest and its arrow are well to be seen.</summary>
    private static readonly Vector2 Clear = new(0.4f, 0.325f);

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
        var view = Host.Camera!.VisibleArea;
        var shore = chest.Location.Position;
        var off = Vector2.Abs((MatrixUtil.TileIndexToWorldPos(shore) - view.Center) / view.Size);
        if (off.X > Clear.X || off.Y > Clear.Y)
            world.GetMap().MoveTo(shore, 0.5f);
        return true;
    }
}
