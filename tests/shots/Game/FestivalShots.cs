/*
 * Takes pictures of the festival from its poster to its ranks and of each of its islands. The
 * island methods only pass an id to ShowIsland, which visits that island in mist and again after
 * clearing it. The others drive the windows by button paths through Open, so each tap relies on
 * the window that the tap before it left open. State is changed directly between the taps where
 * play would take too long.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Shots;

[Online]
public sealed class FestivalShots : GameShots
{
    private const int Day = 86400;

    public void FestivalComing()
    {
        // The event is set with -43200 and the restart gets 86400, which together come to +43200,
        // so the poster and the start lie on either side of zero.
        Stage.NextEvent(Player, -Day / 2);
        Open("NavigationUI/Activity");
        Snap("poster");
        Player.Restart(Day);
        Player.Wait(1);
        Snap("start");
        Open("ActivityRewardUI/Dialog/CloseButton");
    }

    public void FestivalIsland() => ShowIsland(90001);

    public void FestivalPicnic() => ShowIsland(90002);

    public void FestivalSocks() => ShowIsland(90003);

    public void FestivalMasks() => ShowIsland(90004);

    public void FestivalCake() => ShowIsland(90005);

    public void FestivalGifts()
    {
        Stage.Festival(Player);
        Open("ActivityMissionProgressUI/ProgressBar/BoxButton");
        Snap("missions");
        Open("ActivityMissionRewardUI/Dialog/CloseButton");
        EventManager.Send(new ActivityCollectEvent(720));
        Player.Wait(0.7f);
        Snap("won");
        Open("ActivityRewardDialog/Dialog/Button");
        Open("ActivityMainUI/Content/Collect/Collect");
        Snap("tiers");
        Open("ActivityRewardUI/Dialog/Button");
        // Emptied before the shop opens, so that the window is built with its second item at zero.
        PlayerManager.ActivitySys.Info.ShopItemInfoList![1].Balance = 0;
        Open("ActivityMainUI/Shop");
    }

    public void FestivalRanks()
    {
        Stage.Festival(Player, 2 * Day);
        Stage.World.AddPoint(2480, null);
        Open("ActivityMainUI/Content/Rank/Rank");
        Snap("own");
        Open("ActivityLeaderBoardUI/Dialog/Title/TopRank");
        Snap("top");
        Open("ActivityLeaderBoardUI/Dialog/Title/RewardTier");
        Snap("tiers");
        Player.Restart(2.1 * Day);
        Open("NavigationUI/Activity");
    }

    private void ShowIsland(int island)
    {
        Stage.FestivalOn(island, Player);
        Player.Wait(1);
        Snap("first");
        Player.Wheel(Hands.ScreenMiddle, -20);
        Player.LookAt(Middle());
        Player.Wait(1);
        Snap("misty");
        // Each tile is unlocked in the stored info and the fog layer is cleared apart from that.
        // Leaving and entering again then builds the island from that info.
        foreach (var tile in Stage.World.Tiles)
            PlayerManager.ActivitySys.Info.WorldInfo.UnlockSysInfo.Unlock(tile);
        Stage.World.GetFogLayer().UnlockAllChunkDebug();
        Player.Wait(7);
        Open("ActivityMainUI/Back");
        Open("NavigationUI/Activity");
        Player.Wait(1);
    }

    /// <summary>
    /// Averages all tiles and cuts the fractions: (2,3), (3,3) and (3,4) give 2.67 and 3.33, hence
    /// (2,3). The island must have tiles, as the sum is divided by their count.
    /// </summary>
    private static Vector2Int Middle()
    {
        var (sum, count) = (Vector2.Zero, 0);
        foreach (var tile in Stage.World.Tiles)
            (sum, count) = (sum + tile, count + 1);
        return new Vector2Int((int)(sum.X / count), (int)(sum.Y / count));
    }

    private void Open(string button)
    {
        Player.Tap(button);
        Player.Wait(0.7f);
    }
}
