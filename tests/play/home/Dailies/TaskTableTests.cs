/*
 * Loads every task from the daily and pass tables into one player, then does one round of play
 * meant to touch them all. A task whose count is still zero at the end is one that the game never
 * counts. The steps share one camp and one lawn, so their order matters: workers must exist before
 * they can carry or merge, and the level comes last because it leaves the camp. A new kind of task
 * in the tables needs a matching step here.
 */
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Dailies;

public sealed class TaskTableTests : OnlineTest
{
    private const int Sprout = 1001201;
    private const int Bud = 1001301;
    private const int Dew = 1200301;
    private const int Coins = 1900201;
    private const int Wood = 2000201;
    private const int Gems = 1910201;
    private const int Hamper = 3000101;
    private const int Egg = 7001100;
    private const int Glim = 1011;
    private const int DailyTrade = 10;

    [Fact]
    public void EveryTaskThatCanBeDrawnIsCountedInPlay()
    {
        MissionInfo[] tasks =
        [
            .. ConfigManager.DailyTask.GetLineList().Values
                .SelectMany(static row => row.Missions!).Select(static id => new MissionInfo(0, id)),
        ];
        Player.Wait(1.1f); // the day's report has no room for so many
        HomeManager.GetDailyTaskInfo().Missions = tasks;
        var seasons = ConfigManager.Pass.GetLineList().Values;
        // Union drops ids that occur in several seasons or in both lists.
        PlayerManager.GetPassInfo().SeasonTasks =
        [
            .. seasons.SelectMany(static row => row.DailyTasks.Select(static task => task.TaskID))
                .Union(seasons.SelectMany(static row => row.SeasonTasks!)).Select(static id => new MissionInfo(0, id)),
        ];
        // The restart makes the game begin with the lists put in above.
        Player.Restart();

        Use(Dew, Stage.World.BeginPos);
        var middle = Stage.Lawn(Player);
        Use(Coins, middle);
        Use(Wood, middle);
        Merge(Sprout, 5, middle + new Vector2Int(0, -2));
        Use(Hamper, middle);
        var worker = Stage.Hatch(Glim, middle);
        Use(Bud, middle + new Vector2Int(-2, 0));
        // The worker hatched before has to find work at the bud; up to 60 seconds are allowed for
        // it.
        Player.WaitUntil(worker.Work.IsCarrying, 60);
        Merge(Egg, 3, middle + new Vector2Int(0, 2));
        // With the first worker these two make the three that MergeNpc is asked to merge.
        Stage.Hatch(Glim, middle);
        Stage.Hatch(Glim, middle);
        BookDataHandler.MergeNpc(Glim, 3);
        Player.Wait(2);
        DoWhatOnlyThePassAsks(middle);
        Stage.Level(Player, 1);
        Stage.WinLevel();
        Player.Wait(5);

        // Lists the ids that were never counted, so a failure names the tasks at once.
        Assert.Empty(HomeManager.DailyTaskSys.GetMissions().Concat(PlayerManager.PassSys.Tasks.GetSeasonTasks())
            .Where(static task => task!.CollectCurCount == 0).Select(static task => task!.ID));
    }

    private void DoWhatOnlyThePassAsks(Vector2Int middle)
    {
        Use(Gems, middle + new Vector2Int(2, 1));
        // Runs through ids 1012 and 1013, hatching three of each since a merge takes three.
        foreach (var grown in (int[])[Glim + 1, Glim + 2])
        {
            for (var i = 0; i < 3; i++)
                Stage.Hatch(grown, middle);
            BookDataHandler.MergeNpc(grown, 3);
            Player.Wait(2);
        }
        // Leads to the shop, where the first daily item is bought, confirmed and the shop closed
        // again.
        MissionGuideHelper.JumpToTarget(DailyTrade, "pass");
        Player.Tap($"ShopItem_{PlayerManager.ShopSys.ShopInfo.ShopDailyItemInfoList[0]!.ID}/Content");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Tap("ShopUI/Content/TitlePanel/CloseButton");
        PlayerManager.CostCurrency(CurrencyType.Coin, 1);

        var tile = middle + new Vector2Int(3, -3);
        Stage.World.GetLootOrbLayer().PushOrb(tile, [Bud, 1]);
        // The orb must be in view before it can be tapped.
        Player.LookAt(tile);
        Player.Wait(1);
        Player.Tap(TestPlayer.PlaceOf(tile, 1));

        Stage.World.FloatingSys.DeliverAtOnce();
        Player.Step(2);
        // The sail lies at element/sail below the seed, so two steps up from it reach the seed
        // itself.
        var seed = Widgets.Shown().First(static item => item.Name == "sail").Parent!.Parent!;
        // Moves the seed to a known free spot in view; the step after it lets the new position
        // take effect before the tap is aimed.
        seed.LocalPosition = new Vector3(Stage.World.GetTileWorldPosWithIndex(tile + new Vector2Int(1, 1)), 0);
        Player.Step();
        Player.Tap(Hands.PlaceOf(seed.Find("element/sail")!) + new Vector2(0, 20));
    }

    /// <summary>
    /// Puts the thing down and double-taps it, then leaves two seconds for what it sets off.
    /// </summary>
    private void Use(int id, Vector2Int tile)
    {
        Stage.Put(id, tile);
        Player.DoubleTap(tile);
        Player.Wait(2);
    }

    /// <summary>
    /// Lays count - 1 things in a row from tile and the last one two tiles to the left, then drags
    /// that one onto the row. For 5 they stand at x 0 to 3 and at -2; the gap at -1 keeps the last
    /// one apart until the drag.
    /// </summary>
    private void Merge(int id, int count, Vector2Int tile)
    {
        var aside = tile + new Vector2Int(-2, 0);
        Stage.Put(id, [.. Enumerable.Range(0, count - 1).Select(x => tile + new Vector2Int(x, 0)), aside]);
        Player.Drag(aside, tile);
        Player.Wait(1);
    }
}
