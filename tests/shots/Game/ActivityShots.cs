/*
 * Pictures the timed activities: their poster and start, each island, the gifts and shop, and the
 * ranks. Stage sets up the activity and its clock, then Player taps through the windows by widget
 * path, with a Snap at each state worth seeing. The five island shots differ in their number alone
 * and share ShowIsland.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using Tolvan.Play;

namespace Tolvan.Shots;

[Online]
public sealed class ActivityShots : GameShots
{
    private const int Day = 86400;

    public void ActivityComing()
    {
        // Half a day before zero here and a whole day in the restart add up to -43200 + 86400 =
        // 43200, so the poster comes before the start and the dialog after it.
        Stage.NextActivity(Player, -Day / 2);
        Open("NavigationUI/Activity");
        Snap("poster");
        Player.Restart(Day);
        Player.Wait(1);
        Snap("start");
        Open("ActivityRewardUI/Dialog/CloseButton");
    }

    public void ActivityIsland() => ShowIsland(90001);

    public void ActivityPicnic() => ShowIsland(90002);

    public void ActivitySocks() => ShowIsland(90003);

    public void ActivityMasks() => ShowIsland(90004);

    public void ActivityCake() => ShowIsland(90005);

    public void ActivityGifts()
    {
        Stage.Activity(Player);
        Open("ActivityMissionProgressUI/ProgressBar/BoxButton");
        Snap("missions");
        Open("ActivityMissionRewardUI/Dialog/CloseButton");
        // Sent as an event, so that 720 is collected without playing for it.
        EventManager.Send(new ActivityCollectEvent(720));
        Player.Wait(0.7f);
        Snap("won");
        Open("ActivityRewardDialog/Dialog/Button");
        Open("ActivityMainUI/Content/Collect/Collect");
        Snap("tiers");
        Open("ActivityRewardUI/Dialog/Button");
        // Changed before the shop opens, so that its second item is shown with nothing left.
        PlayerManager.ActivitySys.Info.ShopItemInfoList![1].Balance = 0;
        Open("ActivityMainUI/Shop");
    }

    public void ActivityRanks()
    {
        Stage.Activity(Player, 2 * Day);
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
        Stage.ActivityOn(island, Player);
        Player.Wait(1);
        Snap("first");
        Player.Wheel(Hands.ScreenMiddle, -20);
        Player.LookAt(Middle());
        Player.Wait(1);
        Snap("misty");
        // The tiles are unlocked in the saved info and the fog layer is cleared on its own; the
        // island is then left and entered again.
        foreach (var tile in Stage.World.Tiles)
            PlayerManager.ActivitySys.Info.WorldInfo.UnlockSysInfo.Unlock(tile);
        Stage.World.GetFogLayer().UnlockAllChunkDebug();
        Player.Wait(7);
        Open("ActivityMainUI/Back");
        Open("NavigationUI/Activity");
        Player.Wait(1);
    }

    private static Vector2Int Middle()
    {
        // The mean of all tiles, cut towards zero: (0, 0), (1, 0) and (4, 1) sum to (5, 1), and a
        // third of that gives (1, 0). It needs at least one tile, as the count divides.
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
