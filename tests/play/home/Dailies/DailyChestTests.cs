/*
 * Plays the daily chest on its raft and the trader's orders in the camp. Waiting time is spent by
 * restarts, LookAway or Player.Wait, after which the tests tap the raft or call the handlers and
 * then look at the things on the map, the saved info and the widgets. Chest and trader each have a
 * countdown of their own, and a chest can be taken only once its countdown has ended.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Dailies;

public sealed class DailyChestTests : PlayTest
{
    private const string Box = "DailyChestUI/Content/BoxImage";
    private const int FirstChest = 9001001;
    private const string Bar = "DailyChestUI/Content/TimeBar";
    private const string Time = Bar + "/TimeText";

    /// <summary>
    /// The second case takes chest 49, after which the index returns to 1, and taps the time bar
    /// instead of the box.
    /// </summary>
    [Theory]
    [InlineData(1, 2, Box)]
    [InlineData(49, 1, Bar)]
    public void TheChestComesWhileAwayAndIsTakenOnce(int index, int next, string widget)
    {
        HomeManager.GetDailyInfo().ChestInfo.BoxIndex = index;
        Assert.False(Widgets.IsShown(Box) || DailyChestDataHandler.GetReward());
        Player.Restart(secondsAway: 300);
        Player.LookAt(Configure.Home.DailyChestPosition);
        Assert.Equal($"Chest {index}", Widgets.Text(Time));

        // The place is fixed before the first tap, so the second tap lands on the same spot even
        // if the widget has gone. It must not bring a second chest.
        var place = Hands.PlaceOf(Widgets.Get(widget));
        Player.Tap(place);
        Player.Tap(place);
        Player.Wait(1.5f);

        // The range spans the ids of chests 1 to 49, so a chest of a wrong index would be counted
        // too; the next line then asks for the right one.
        Assert.Single(Stage.Things, static thing => thing.ElementID > 9001000 && thing.ElementID < 9001050);
        Assert.Single(Stage.TilesOf(9001000 + index));
        Assert.False(Widgets.IsShown(Box));
        // Leaves about 60 seconds to go, which the waits of 2.5 and 58 seconds below use up.
        Player.Restart(secondsAway: ConfigManager.CoreData.dailyChestTime - 60);
        Assert.Equal(next, HomeManager.DailySys.GetDailyChestBoxIndex());
        Assert.False(Widgets.IsShown(Box));
        Player.LookAt(Configure.Home.DailyChestPosition);
        Player.Wait(2.5f);
        Assert.Equal(MiscHelper.FormatDate(HomeManager.DailySys.GetDailyChestCountSeconds()), Widgets.Text(Time));
        Player.Wait(58);
        Assert.True(Widgets.IsShown(Box));
    }

    [Fact]
    public void TheChestLandsBesideTheRaftUnderAnArrow()
    {
        Stage.OpenCamp(keepThings: false);
        // No time left means the chest is ready at once.
        HomeManager.GetDailyInfo().ChestInfo.CountSeconds = 0;
        var raft = MatrixUtil.TileIndexToWorldPos(Configure.Home.DailyChestPosition);
        // Shifts the map by 0.4 of the visible width so that the shore is out of sight; taking the
        // chest must then bring it into view.
        Stage.World.GetMap().MoveTo(new Vector3(raft.X + 0.4f * Host.Camera!.VisibleArea.Width, raft.Y, 0), 0);
        Player.Wait(0.1f);
        Assert.False(TestPlayer.IsInView(Configure.Home.DailyChestShore));
        Assert.True(DailyChestDataHandler.GetReward());

        var chest = Stage.Things.Find(static thing => thing.ElementID == FirstChest)!;
        Assert.Equal(Configure.Home.DailyChestShore, chest.Location.Position);
        Player.Wait(0.7f);
        Assert.True(Widgets.IsShown("ToastArrowUI") && TestPlayer.IsInView(Configure.Home.DailyChestShore));
    }

    [Fact]
    public void RaftAndBoatStayAwayUntilTheyAreOpened()
    {
        // The two capacities are closed between leaving and entering home, so that home is entered
        // without them.
        HomeManager.LeaveHome();
        PlayerManager.GetInfo().InstructionData.SetCapacityState(InstructionActionType.OpenDailyChest, false);
        PlayerManager.GetInfo().InstructionData.SetCapacityState(InstructionActionType.OpenDailyTask, false);
        HomeManager.EnterHome();
        Player.LookAway(86400);
        Assert.False(Widgets.IsShown("DailyChestUI") || Widgets.IsShown("DailyTaskEntryUI"));
        // Even a full day away draws no tasks while they are closed.
        Assert.Equal(0, HomeManager.GetDailyTaskInfo().LastDay);

        // Opening the capacity must bring the raft into the running camp, without entering home
        // again.
        InstructionDataManager.Instance.SetCapacityState(InstructionActionType.OpenDailyChest, true);
        Player.Wait(3.5f);
        Assert.True(Widgets.IsShown(Box));
        Assert.True(Widgets.IsShown("DailyChestUI/Content/SfxLeftPoint/eff_element_daily"));
    }

    [Fact]
    public void TheTraderOrdersWhatFitsThePlayerAndTakesNoMoreThanThat()
    {
        var middle = Stage.Lawn(Player);
        Player.LookAway(100_000);
        var trade = HomeManager.GetDailyInfo().TradeInfo;
        // Being away for more than a day must leave a new order with nearly all of its 86400
        // seconds.
        Assert.InRange(trade.CountSeconds, 86398, 86400);
        Assert.Equal(0, ConfigManager.DailyTrade[trade.TradeID]!.DragonPower);

        // Two are still wanted and three are put down, so one must remain on the map.
        trade.AddCollectCount(trade.CollectMaxCount - 2);
        Stage.Put(trade.RequireElementID, middle, middle + new Vector2Int(2, 0), middle + new Vector2Int(0, 2));
        Assert.Equal(2, HomeManager.DailySys.GetCollectTradeElementCount());
        HomeManager.DailySys.CollectTradeElement();
        Player.Wait(1.5f);
        // The restart shows that what was collected is kept.
        Player.Restart();

        Assert.Single(Stage.TilesOf(trade.RequireElementID));
        trade = HomeManager.GetDailyInfo().TradeInfo;
        Assert.True(trade.IsReady());

        // A completed order is neither valid, ready nor new until its whole time has passed; then
        // a new one takes its place.
        trade.Complete();
        Assert.False(trade.IsValid() || trade.IsReady() || trade.IsNew());
        trade.TickSec(Configure.Home.DAILY_TRADE_TIME);
        Assert.True(trade.IsValid() && trade.IsNew());
    }
}
