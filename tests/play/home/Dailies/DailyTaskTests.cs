/*
 * Plays the daily tasks through a day: five tasks are drawn, counted and claimed, each claim gives
 * a star, and stars open the tier gifts. Tests plant their own state in Info, act through the
 * window or DailyTaskDataHandler, and read what was paid from the loot orbs. Many of them move the
 * clock, because a change of day pays what is done and draws new tasks, while a new week also
 * takes the stars.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Dailies;

public sealed class DailyTaskTests : PlayTest
{
    private const string Bubble = "DailyTaskEntryUI/Bg/Image";
    private const string Claim = "DailyTaskItem0/Lock/ClaimButton";
    private const string FirstGift = "DailyTaskUI/Content/Up/StarItem/Item0";
    private const int Day = 86400;
    private const int Merge20 = 40101;
    private const int PickUpWood = 40302;
    private const int Sprout = 1001201;

    private static DailyTaskSystem Tasks => HomeManager.DailyTaskSys;

    private static DailyTaskInfo Info => HomeManager.GetDailyTaskInfo();

    /// <summary>
    /// Rewards arrive as loot orbs, so the ids inside them, in order, tell what was paid. An orb
    /// opened by a test would drop out of this list.
    /// </summary>
    private static int[] Paid => [.. HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList
        .SelectMany(static orb => orb.ItemList).Select(static item => item.ID)];

    [Fact]
    public void ATaskCountsAfterARestartAndPaysWithItsStarAndTheFirstGift()
    {
        // One merge short of its goal, so that the count must survive the restart for a single
        // merge to finish it.
        Info.Missions![0] = new MissionInfo(0, Merge20) { CollectCurCount = 19 };
        Player.Restart();
        var middle = Stage.Lawn(Player);
        Assert.True(Widgets.IsShown(Bubble + "/Exclaim"));
        Stage.Put(Sprout, middle, middle + new Vector2Int(1, 0), middle + new Vector2Int(-2, 0));
        Player.Drag(middle + new Vector2Int(-2, 0), middle);
        Player.Wait(1);
        Assert.True(Widgets.IsShown(Bubble + "/Check"));

        Stage.OpenTasks(Player);
        // Before the gift is earned, a tap only shows what it holds.
        Player.Tap(FirstGift);
        Player.Tap("ElementDetailUI/Dialog/CloseButton");
        Player.Wait(0.4f);
        Player.Tap(Claim);
        // Lands on the button's place while the first claim is still under way. Nothing is paid
        // until that claim has run its course, and the list at the end shows that it paid once.
        Player.Tap(Hands.PlaceOf(Widgets.Get(Claim)));
        Assert.Empty(Paid);
        Player.Wait(1);
        Assert.Equal("1", Widgets.Text("DailyTaskUI/Content/Bottom/Bg1/StarBg/NowStar"));
        Assert.True(Widgets.IsShown(Bubble + "/Check"));

        Player.Tap(Hands.PlaceOf(Widgets.Get(FirstGift + "/Icon")));
        Assert.True(Widgets.IsShown(FirstGift + "/Icon/Check") && Widgets.IsShown(Bubble + "/Exclaim"));
        Assert.False(Widgets.IsShown("ElementDetailUI"));
        // Neither a second tap on the taken gift nor a second claim of the task may add to the two
        // rewards.
        Player.Tap(FirstGift);
        DailyTaskDataHandler.ClaimMission(0);
        Assert.Equal([ConfigManager.Mission[Merge20]!.Reward, DailyTaskDataHandler.GetTierReward(0)], Paid);
    }

    [Fact]
    public void AClaimUnderWayIsPaidWhenTheWindowCloses()
    {
        Tasks.CompleteAllDailyTask();
        var reward = Tasks.GetMissions()[0]!.Reward;
        Stage.OpenTasks(Player);
        Player.Tap(Claim);
        // Closes the window before the claim has finished; the reward and the star must still
        // come.
        Player.Type(Key.Escape);
        Player.Wait(1.5f);

        Assert.False(Widgets.IsShown("DailyTaskUI"));
        Assert.Equal([reward], Paid);
        Assert.Equal((1, 1), (Tasks.GetCountOfCompletedMission(), Tasks.GetWeeklyActivity()));
    }

    /// <summary>
    /// Ten stars and five tasks make 15. The end of a day pays the five tasks and the day's three
    /// gifts, 8 in all; the end of a week also pays the first weekly gift, 9 in all, and resets the
    /// stars.
    /// </summary>
    [Theory]
    [InlineData(1, 15, 8)]
    [InlineData(7, 0, 9)]
    public void WhatIsDoneIsPaidBeforeItsDayAndItsWeekEnd(int days, int stars, int gifts)
    {
        Info.WeeklyActivity = 10;
        Tasks.CompleteAllDailyTask();
        Stage.OpenTasks(Player);
        Player.Tap(Claim);
        Player.LookAway(days * Day);
        Player.Wait(1.5f);

        Assert.False(Widgets.IsShown("DailyTaskUI"));
        Assert.Equal(gifts, Paid.Length);
        Assert.Equal((0, stars), (Tasks.GetCountOfCompletedMission(), Tasks.GetWeeklyActivity()));
    }

    [Fact]
    public void QuittingDuringAClaimLosesNothing()
    {
        Tasks.CompleteAllDailyTask();
        Stage.OpenTasks(Player);
        Player.Tap(Claim);
        // Quits before the claim has paid. After the restart there must be one reward and one
        // star, and the repeated claim must add nothing.
        Player.Restart();
        DailyTaskDataHandler.ClaimMission(0);

        Assert.Equal((1, 1), (Paid.Length, Tasks.GetWeeklyActivity()));
    }

    /// <summary>
    /// Day 6 still belongs to the first week and day 7 begins the next, so the stars are kept in
    /// one case and lost in the other.
    /// </summary>
    [Theory]
    [InlineData(1, false, 15)]
    [InlineData(6, true, 15)]
    [InlineData(7, false, 0)]
    [InlineData(16, true, 0)]
    public void ANewDayBringsNewTasksAndANewWeekTakesTheStars(int days, bool isAway, int stars)
    {
        Info.WeeklyActivity = 10;
        ClaimEverything();
        Assert.Equal(9, Paid.Length);
        Assert.False(Widgets.IsShown(Bubble));

        // A day can change during an absence or at midnight in the running game; the second way
        // sets the clock exactly to midnight and gives the game a second to notice.
        if (isAway)
            Player.Restart(days * Day);
        else
            Player.Clock.UtcNow = Player.Clock.UtcNow.Date.AddDays(days);
        Player.Wait(1.1f);

        Assert.All(Tasks.GetMissions(), static task => Assert.Equal((0, 0), (task!.CollectCurCount, task.Mist)));
        Assert.Equal((0, stars), (Tasks.GetCountOfCompletedMission(), Tasks.GetWeeklyActivity()));
        // Gift 2 belongs to the day and can be earned anew each day. Gift 3 belongs to the week
        // and stays taken as long as the stars do.
        Assert.Equal((false, stars > 0), (Tasks.IsRewardGot(2), Tasks.IsRewardGot(3)));
        Assert.True(Widgets.IsShown(Bubble + "/Exclaim"));
    }

    [Fact]
    public void AClockSetBackToADayThatNeverWasBringsNoTasksUntilTheOldOnesReturn()
    {
        // The game goes from day 0 straight to day 2, so the step back lands on day 1, for which
        // no tasks were ever drawn.
        Player.Restart(2 * Day);
        var tasks = Array.ConvertAll(Tasks.GetMissions(), static task => task!.ID);
        Player.Restart(-Day);
        ClaimEverything();
        Stage.OpenTasks(Player);
        Assert.True(Widgets.IsShown("DailyTaskUI/Content/AllTaskCompleted"));
        Assert.False(Widgets.IsShown(Bubble));
        Assert.Empty(Paid);

        // Back on day 2 its own tasks return; the next day is 3 and draws new ones.
        Player.LookAway(Day);
        Assert.Equal(tasks, Tasks.GetMissions().Select(static task => task!.ID));
        Player.LookAway(Day);
        Assert.All(Tasks.GetMissions(), static task => Assert.Equal(0, task!.CollectCurCount));
        Assert.Equal(2 + 1, Info.LastDay);
    }

    /// <summary>The clock is set right just after midnight, or the player flies west.</summary>
    [Theory]
    [InlineData(-20, 0)]
    [InlineData(0, -6)]
    public void ADayThatComesAgainGoesOnWhereItStood(int seconds, int hours)
    {
        // Five seconds before midnight, so the wait of ten seconds below crosses into day 1.
        Player.Clock.UtcNow = Player.Clock.UtcNow.Date.AddSeconds(Day - 5);
        Info.Missions![0] = new MissionInfo(0, Merge20) { CollectCurCount = 19 };
        Tasks.GetMissions()[1]!.FillCollectCount();
        Player.Wait(10);
        // The finished task is paid as the day changes, together with the gift its star opened,
        // which makes two rewards.
        Assert.Equal((1, 1, 2), (Info.LastDay, Tasks.GetWeeklyActivity(), Paid.Length));

        Player.Clock.UtcNow += TimeSpan.FromSeconds(seconds);
        // Either the time falls back over midnight or the zone puts the local date a day earlier.
        // Both must bring back day 0 with its count of 19.
        Player.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(hours), "Test", "Test");
        Player.Wait(2);
        Assert.Equal(
            (0, 19, true), (Info.LastDay, Tasks.GetMissions()[0]!.CollectCurCount, Tasks.IsDailyTaskCompleted(1)));

        // Half a day later it is day 1 again in both cases. What day 0 already paid must not be
        // paid twice, so there are still two rewards.
        Player.Clock.Advance(Day / 2);
        Player.Wait(2);
        Assert.Equal((1, 0, 2), (Info.LastDay, Tasks.GetCountOfCompletedMission(), Paid.Length));
    }

    [Fact]
    public void TheGiftsGrowWithTheCampAsFarAsTheirTableGoes()
    {
        var first = DailyTaskDataHandler.GetTierReward(4);
        Stage.OpenCamp(keepThings: false);
        // Seen as a dictionary, the table can be shortened in place. Removing the key equal to the
        // count takes the last row, which relies on keys running from 1 without gaps.
        var rows = (IDictionary<int, DailyTaskActiveCfgLine>)ConfigManager.DailyActiveTask.GetLineList();
        Assert.NotEqual(first, DailyTaskDataHandler.GetTierReward(4));
        while (rows.Count > 2)
            rows.Remove(rows.Count);

        // The camp is now past the end of the table, so the last row left must serve.
        Assert.Equal(rows[2].RewardList[4], DailyTaskDataHandler.GetTierReward(4));
    }

    [Fact]
    public void ADayThatBeginsAwayFromTheCampHasTasksThatFitTheCamp()
    {
        Stage.OpenCamp(keepThings: false);
        Stage.LevelMap(Player);
        var drawn = new List<MissionInfo?>();
        // One draw need not hold a task with Mist, so five days of draws are gathered while the
        // player is on a level's map.
        for (var day = 0; day < 5; day++)
        {
            Player.LookAway(Day);
            drawn.AddRange(Tasks.GetMissions());
        }

        Assert.Contains(drawn, static task => task!.Mist > 0);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1000, true)]
    public void WoodIsAskedForWhileThereIsRoomForIt(int room, bool isAsked)
    {
        // The limit lies just above what the player has: a room of 0 means the store of wood is
        // full.
        PlayerManager.SetCurrencyLimit(CurrencyType.Wood, PlayerManager.GetCurrency(CurrencyType.Wood) + room);
        var drawn = new HashSet<int>();
        // Draws vary, so 40 of them are joined: enough for wood to turn up when allowed, and to
        // show that it stays out when not.
        for (var day = 0; day < 40; day++)
        {
            DailyTaskDataHandler.GetNewMissions(Info);
            drawn.UnionWith(Info.Missions!.Select(static task => task!.ID));
        }

        Assert.Equal(isAsked, drawn.Contains(PickUpWood));
    }

    /// <summary>
    /// Three sprouts can merge, so the button points at them; two cannot, so it opens the shop.
    /// </summary>
    [Theory]
    [InlineData(3, "ToastArrowUI")]
    [InlineData(2, "ShopUI")]
    public void GoLeadsToWhatMergesOrElseToTheShop(int sprouts, string shown)
    {
        var middle = Stage.Lawn(Player);
        for (var x = 0; x < sprouts; x++)
            Stage.Put(Sprout, middle + new Vector2Int(x, 0));
        Info.Missions![0] = new MissionInfo(Configure.Mission.DAILYTASK_MISSION_INDEX, Merge20);
        Stage.OpenTasks(Player);
        Player.Tap("DailyTaskItem0/Locked/Left/GuideButton");
        Player.Wait(0.5f);

        Assert.Equal((false, true), (Widgets.IsShown("DailyTaskUI"), Widgets.IsShown(shown)));
    }

    [Theory]
    [InlineData(5, TextId.NoAdNow)]
    [InlineData(Sprout, TextId.NothingToShow)]
    public void WhatIsMissingIsToldByOneToast(int target, int text)
    {
        Stage.Lawn(Player);
        Assert.False(MissionGuideHelper.JumpToAny([target], "dailytask"));
        Player.Step();
        Assert.Equal(Lang.Get(text), Widgets.Text("ToastUI/Value"));
        // The time limit also keeps a second toast from following the first unnoticed.
        Player.WaitUntil(static () => !Widgets.IsShown("ToastUI"), 3.5f);
    }

    /// <summary>
    /// Tasks go first because their stars open the tiers. Claims that are not due pay nothing: with
    /// 10 stars beforehand this gives 5 tasks and 4 of the 5 tiers, 9 rewards.
    /// </summary>
    private static void ClaimEverything()
    {
        Tasks.CompleteAllDailyTask();
        for (var index = 0; index < 5; index++)
            DailyTaskDataHandler.ClaimMission(index);
        for (var tier = 0; tier < 5; tier++)
            DailyTaskDataHandler.ClaimTier(tier);
    }
}
