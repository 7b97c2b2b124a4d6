/*
 * Checks the rules of the season pass without its windows: when seasons begin and end, what points
 * and tasks are worth, and what becomes of tickets, gifts and talents when the clock moves. Time
 * moves in two ways: a restart with seconds away makes the game reload and catch up, while LetPass
 * moves the clock under the running game. Tests start on day 4 of season 1, and seasons last 28
 * days, so season 2 begins 25 days later.
 */
using OrvoGame;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;

namespace Tolvan.Play.Tests;

public sealed class SeasonRuleTests : SeasonTest
{
    private const int GrandPass = 18;
    private const int Bonus = 500;
    private const int PickUpWood = 41007;

    /// <summary>
    /// Each begun week brings 9 season tasks. 24 days on is day 28 of season 1, so 4 weeks give 36;
    /// 68 days on is day 16 of season 3 and gives 27; 3650 days on is day 14 of season 131 and
    /// gives 18.
    /// </summary>
    [Theory]
    [InlineData(24, 1, 36)]
    [InlineData(25, 2, 9)]
    [InlineData(53 + 15, 3, 27)]
    [InlineData(3650, 131, 18)]
    public void ASeasonRunsOnAnyDateAndOnlyANewOneBeginsAnew(int daysAway, int id, int tasks)
    {
        Pass.ApplyTicket(isSupper: false);
        Pass.AddPoint(100);
        Player.Restart(daysAway * (double)Day);

        Assert.True(Pass.IsAvailable());
        Assert.Equal((id, tasks), (Pass.GetPassID(), Pass.Tasks.GetSeasonTasks().Length));
        // The same season keeps points, ticket and three different daily tasks; a new one starts
        // with no points, no ticket and two daily tasks.
        Assert.Equal(id == 1 ? (100, true, 3) : (0, false, 2),
            (Pass.GetPoint(), Pass.HasTicket(),
                Pass.Tasks.GetDailyTasks().DistinctBy(static task => task!.ID).Count()));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(9000)]
    public void AClockThatSlipsBackCostsNoTicket(int days)
    {
        Player.Restart(28 * Day);
        Stage.Purchase(GrandPass);
        // Ten days back is season 1 again, where the ticket for season 2 does not count; 9000 days
        // back lies before the first season. The return must find ticket and points as they were.
        Player.Restart(-days * (double)Day);
        Assert.False(Pass.HasTicket());
        Player.Restart(days * (double)Day);

        Assert.Equal((true, true, Bonus), (Pass.IsAvailable(), Pass.HasTicket(), Pass.GetPoint()));
    }

    /// <summary>Three levels for who has played a little; or all, and the first gift beyond them.</summary>
    [Theory]
    [InlineData(false, 3, 1)]
    [InlineData(true, 30, 7)]
    public void WhatWasWonAndNotFetchedIsInTheCampOnceTheNextSeasonBegins(bool hasAll, int levels, int bubbles)
    {
        if (hasAll)
            Pass.ApplyTicket(isSupper: false);
        // Without the ticket 40 points reach one level; the two finished tasks, still unclaimed,
        // lift that to three. With it, 150 points past the end earn the repeating gift once.
        Pass.AddPoint(hasAll ? Pass.Levels.GetMaxCost() + 150 : 40);
        Pass.Tasks.GetSeasonTasks()[1]!.FillCollectCount();
        Pass.Tasks.GetSeasonTasks()[2]!.FillCollectCount();
        // A value of 0 drops the repeating gift from the expected list. Talents are left out
        // because they do not come as things in an orb, and both sides are sorted since the order
        // among orbs does not matter.
        var won = Enumerable.Range(0, levels)
            .SelectMany(level => Pass.Rewards.GetFreeRewards(level)
                .Concat(hasAll ? Pass.Rewards.GetPassRewards(level) : []))
            .Append(Pass.Rewards.GetLoopReward() with { Value = hasAll ? 1 : 0 })
            .Where(static reward => !WorldHelper.IsTalent(reward.RewardID))
            .SelectMany(static reward => Enumerable.Repeat(reward.RewardID, reward.Value)).Order().ToArray();
        Player.Restart(28 * Day);
        var orbs = HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList;
        Assert.Equal((2, bubbles), (Pass.GetPassID(), orbs.Count));
        Assert.Equal(won, orbs.SelectMany(static orb => orb.ItemList).Select(static thing => thing.ID).Order());
        Assert.Single(HomeManager.MailSys.GetAllMail(), static mail => mail.Title == Lang.Get(TextId.SeasonGiftsTitle));

        Player.Restart(-28 * Day);
        Assert.Equal((1, 0, 0), (Pass.GetPassID(), Pass.Rewards.CanClaimRewardCount(), Pass.Tasks.CanClaimTaskCount()));
    }

    [Fact]
    public void AClockThatWasYearsAheadDoesNotShutThePass()
    {
        Player.Restart(3650.0 * Day);
        Player.Restart(-3650.0 * Day);

        Assert.Equal((true, 1), (Pass.IsAvailable(), Pass.GetPassID()));
    }

    /// <summary>
    /// Reward 4 raises the power limit by 10 for its season: one day away fills up to the higher
    /// limit, while 28 days away end the season and fill up to the plain one.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(28, 0)]
    public void TheTimeAwayFillsTheSeasonsBiggerFlask(int days, int more)
    {
        var limit = TalentHelper.CalculateUserPowerLimit();
        Pass.ApplyTicket(isSupper: false);
        Pass.AddPoint(200);
        Pass.Rewards.ClaimPassReward(4);
        HomeManager.GetUserPowerInfo().CostPower(limit);
        Player.Restart(days * Day);

        Assert.Equal(limit + more, HomeManager.GetUserPower());
    }

    /// <summary>
    /// The first level costs 40, so 39 points are level -1. At 2550 all 30 levels are reached; 375
    /// more make two rounds of 150, hence 30 + 2 = 32 gifts waiting.
    /// </summary>
    [Theory]
    [InlineData(39, -1, 0)]
    [InlineData(40, 0, 1)]
    [InlineData(2549, 28, 29)]
    [InlineData(2550 + 375, 29, 32)] // what repeats counts without a ticket, too
    public void PointsReachLevels(int points, int level, int waiting)
    {
        Pass.AddPoint(points);

        Assert.Equal((level, waiting), (Pass.Levels.GetCurrentLevel(), Pass.Rewards.CanClaimRewardCount()));
    }

    [Fact]
    public void FinishedTasksCountAlsoBehindTheLastStepAndWithoutATicket()
    {
        Pass.Tasks.GetDailyTasks()[0]!.FillCollectCount();
        Pass.Tasks.GetSeasonTasks()[0]!.FillCollectCount();
        Pass.AddPoint(Pass.Levels.GetMaxCost());

        Assert.Equal(2, Pass.Tasks.CanClaimTaskCount());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1000, true)]
    public void WoodIsAskedForWhileThereIsRoomForIt(int room, bool isAsked)
    {
        PlayerManager.SetCurrencyLimit(CurrencyType.Wood, PlayerManager.GetCurrency(CurrencyType.Wood) + room);
        var drawn = new HashSet<int>();
        // Which daily tasks come varies from draw to draw, so 40 draws are collected before
        // judging whether the wood task can come up.
        for (var day = 0; day < 40; day++)
        {
            Pass.Tasks.UpdateDailyTasks();
            drawn.UnionWith(Pass.Tasks.GetDailyTasks().Select(static task => task!.ID));
        }

        Assert.Equal(isAsked, drawn.Contains(PickUpWood));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFinishedTaskPaysWhenItsDayEnds(bool isGameClosed)
    {
        var task = Pass.Tasks.GetDailyTasks()[0]!;
        task.FillCollectCount();
        if (isGameClosed)
            Player.Restart(Day);
        else
            LetPass(Day);

        // The end of the day pays the reward by itself, so a later claim of the same task must be
        // refused.
        Assert.Equal((task.Reward, 0), (Pass.GetPoint(), Pass.Tasks.CanClaimTaskCount()));
        Assert.False(Pass.Tasks.ClaimMission(task));
    }

    [Fact]
    public void TasksCountWhatIsPlayedAndAClaimedOneStaysClaimed()
    {
        Pass.Tasks.GetSeasonTasks()[1]!.FillCollectCount();
        Pass.Tasks.ClaimMission(Pass.Tasks.GetSeasonTasks()[1]!);
        Player.Restart(7 * Day);
        var tile = Stage.Lawn(Player);
        Stage.Put(1001201, tile, tile + new Vector2Int(1, 0), tile + new Vector2Int(3, 0));
        Player.Drag(tile + new Vector2Int(3, 0), tile);
        Player.Wait(1);

        Assert.Equal((18, 40), (Pass.Tasks.GetSeasonTasks().Length, Pass.GetPoint()));
        // A claimed task leaves null in its place, which keeps the indices of the others; seven
        // days on, 9 more tasks make 18.
        Assert.Null(Pass.Tasks.GetSeasonTasks()[1]);
        Assert.True(Pass.Tasks.GetSeasonTasks()[0]!.CollectCurCount > 0);
    }

    [Fact]
    public void NothingIsSpentOnASeasonThatIsOver()
    {
        var (task, gems) = (Pass.Tasks.GetSeasonTasks()[0]!, PlayerManager.GetCurrency(CurrencyType.Gem));
        task.FillCollectCount();
        LetPass(Pass.GetRemainSeconds());

        Assert.False(Pass.Tasks.ClaimMission(task));
        Assert.False(PassDataHandler.SkipTier());
        Assert.Same(task, Pass.Tasks.GetSeasonTasks()[0]);
        Assert.Equal(gems, PlayerManager.GetCurrency(CurrencyType.Gem));
    }

    [Fact]
    public void TheLastLevelCannotBeSkippedForNothing()
    {
        Pass.AddPoint(Pass.Levels.GetMaxCost());

        Assert.False(PassDataHandler.SkipTier());
        Assert.Equal(0, Pass.Levels.GetOverflowPoint());
    }

    [Fact]
    public void ATicketPaidBetweenSeasonsCountsForTheNextAndNoFurther()
    {
        LetPass(Pass.GetRemainSeconds());
        Stage.Purchase(GrandPass);
        // The first restart begins season 2 with the ticket; the second shows that the ticket is
        // neither lost nor applied again, as the points stay at 500.
        Player.Restart();
        Player.Restart();
        Assert.Equal(
            (2, true, Bonus, 3),
            (Pass.GetPassID(), Pass.IsSupper(), Pass.GetPoint(), Pass.Tasks.GetDailyTasks().Length));

        Player.Restart(28 * Day);
        Assert.Equal((false, 0), (Pass.HasTicket(), Pass.GetPoint()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void ATicketThatComesBeforeTheServersAnswerIsKept(int savedSeason)
    {
        PlayerManager.GetPassInfo().PassID = savedSeason;
        Player.Quit();
        // Starting without waiting leaves the pass unavailable until the server answers, and the
        // purchase has to fall into that gap.
        Player.Start(untilShown: false);
        Assert.False(Pass.IsAvailable());
        Stage.Purchase(GrandPass);
        Player.WaitUntil(static () => Pass.IsAvailable());

        Assert.Equal((true, Bonus, 3), (Pass.HasTicket(), Pass.GetPoint(), Pass.Tasks.GetDailyTasks().Length));
    }

    [Fact]
    public void TalentsLastForTheirSeasonAndLeaveTheSavedValuesAlone()
    {
        const TalentType coins = TalentType.CoinGetPercent;
        PlayerManager.TalentSys.MulValue(coins, 10007);
        var before = PlayerManager.TalentSys.GetPercentValue(coins);
        Pass.ApplyTicket(isSupper: false);
        Pass.AddPoint(Pass.Levels.GetMaxCost());
        Pass.Rewards.ClaimPassReward(14);
        Pass.Rewards.ClaimPassReward(14);
        // Claiming twice and starting repeatedly must still give one factor of 1.2; a bonus
        // applied twice would show as 1.44.
        for (var start = 0; start < 3; start++)
        {
            Assert.Equal(before * 1.2f, PlayerManager.TalentSys.GetPercentValue(coins));
            Player.Restart();
        }
        Player.Clock.UtcNow += TimeSpan.FromDays(28);
        AskServer();

        Assert.Equal((2, before), (Pass.GetPassID(), PlayerManager.TalentSys.GetPercentValue(coins)));
    }
}
