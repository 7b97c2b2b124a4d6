/*
 * Checks the rows and keys that change numbers, talents, currencies, daily rewards, missions and
 * levels. Counters and Purse read the live values, so tests compare them before and after a row is
 * used. DoneSlots does the same for the four mission slots of the current world, in the camp as in
 * a level.
 */
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;

namespace Tolvan.Play.Tests;

public sealed class ProgressCheatTests : CheatTest
{
    /// <summary>
    /// The names form the expected texts, in this order: stars come before power. A number that no
    /// row should touch is caught only if it has an entry here.
    /// </summary>
    private static readonly Dictionary<string, Func<int>> Counters = new()
    {
        ["stars"] = HomeManager.GetStarCount,
        ["power"] = HomeManager.GetDragonPower,
        ["energy"] = HomeManager.GetUserPower,
        ["piggy"] = static () => HomeManager.PiggyBankSys.GetScore(),
        ["chest"] = static () => PlayerManager.StarChestSys.Stars(),
        ["blessing"] = static () => PlayerManager.GetTalentInfo().GetCountValue(TalentType.BlessingValuePercent),
    };

    /// <summary>
    /// One amount per currency, in enum order; the calendar test relies on gems being at index 2.
    /// </summary>
    private static int[] Purse => [.. Enum.GetValues<CurrencyType>().Select(PlayerManager.GetCurrency)];

    private static bool[] DoneSlots => [.. Enumerable.Range(0, 4).Select(Stage.World.MissionSys.IsDone)];

    /// <summary>
    /// The blessing starts at 10000, which counts as one: times 30000 makes 30000, a gain of 20000,
    /// and divided by 20000 makes 5000, a loss of 5000. Dividing by zero or less changes nothing,
    /// and talent 14 must not touch the blessing.
    /// </summary>
    [Theory]
    [InlineData("Stars, power", "7 -1", "stars 7, power -1")]
    [InlineData("Stars and power +10", "", "stars 10, power 10")]
    [InlineData("Stars and power +100", "", "stars 100, power 100")]
    [InlineData("Energy +1000", "", "energy 1000")]
    [InlineData("Piggy bank +100", "", "piggy 100")]
    [InlineData("Chest stars +", "6", "chest 6")]
    [InlineData("Talent +", "7 5000", "blessing 5000")]
    [InlineData("Talent -", "7 2500", "blessing -2500")]
    [InlineData("Talent *", "7 30000", "blessing 20000")]
    [InlineData("Talent /", "7 20000", "blessing -5000")]
    [InlineData("Talent /", "7 0", "")]
    [InlineData("Talent /", "7 -3", "")]
    [InlineData("Talent +", "14 5000", "")]
    public void ARowChangesItsNumbersAndNoOthers(string row, string values, string expected)
    {
        var before = Counters.ToDictionary(static counter => counter.Key, static counter => counter.Value());
        // An empty text splits into no values at all, so the row is used without typing.
        Panel.Use(row, values.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        // Names only what changed, with the difference. A side effect on another counter therefore
        // adds to the text and fails the test.
        Assert.Equal(expected, string.Join(", ", Counters
            .Where(counter => counter.Value() != before[counter.Key])
            .Select(counter => $"{counter.Key} {counter.Value() - before[counter.Key]}")));
    }

    [Fact]
    public void TalentsAreReset()
    {
        Panel.Use("Talent +", 7, 5000);
        Panel.Use("Reset talents");
        Assert.Equal(10000, Counters["blessing"]());
    }

    [Fact]
    public void OnlyGemsGrowBeyondTheNewLimit()
    {
        Panel.Use("Empty currencies");
        Assert.Equal([0, 0, 0], Purse);
        // Three times 10000 from zero: the first two currencies stop at 20000, gems go on to
        // 30000.
        for (var i = 0; i < 3; i++)
            Panel.Use("All currencies +10000");
        Assert.Equal([20000, 20000, 30000], Purse);
    }

    [Theory]
    [InlineData("1 minute offline", 60)]
    [InlineData("5 minutes offline", 300)]
    [InlineData("1 hour offline", 3600)]
    [InlineData("1 day offline", 86400)]
    public void TimeAwayCountsForTheDailyChest(string row, int seconds)
    {
        // Ten seconds more than the row takes off: 70 less 60 leaves 10. The range down to 8
        // allows for the time the clicks take.
        HomeManager.GetDailyInfo().ChestInfo.CountSeconds = seconds + 10;
        Panel.Use(row);
        Assert.InRange(HomeManager.DailySys.GetDailyChestCountSeconds(), 8, 10);
    }

    [Fact]
    public void TheDailiesAreGivenAway()
    {
        Player.Wait(1.2f);
        HomeManager.DailySys.IsDailyRewardClaim();
        Panel.Use("Reset the login reward");
        Assert.True(HomeManager.DailySys.IsDailyRewardCanClaim());

        Panel.Use("Complete daily tasks");
        Assert.NotEmpty(HomeManager.DailyTaskSys.GetMissions());
        // An empty slot in the list counts as done.
        Assert.All(HomeManager.DailyTaskSys.GetMissions(), static task => Assert.True(task?.IsDone() ?? true));
    }

    /// <summary>
    /// In 0b1011 bits 0, 1 and 3 are set, so the first gap is day 2 and the state becomes 0b1111.
    /// In 0xfffffff all 28 bits are set; with no gap left, day 0 is delivered again and the state
    /// stays as it is.
    /// </summary>
    [Theory]
    [InlineData(0b1011, 2)]
    [InlineData(0xfffffff, 0)]
    public void TheCalendarDeliversItsFirstGap(int bought, int day)
    {
        HomeManager.GetDailyChargeInfo().State = bought;
        // Table rows count from 1 and bits from 0, hence day + 1. The gems are read before the row
        // is used.
        var (row, gems) = (ConfigManager.DailyCharge[day + 1]!, Purse[2]);
        Panel.Use("Deliver the next day");
        Assert.Equal((bought | 1 << day, gems + row.Gem), (HomeManager.GetDailyChargeInfo().State, Purse[2]));
        Assert.Equal(row.RewardList![0], CampOrbs[^1].ItemList[0].ID);
    }

    [Fact]
    public void ACampMissionIsSetAndCompleted()
    {
        // With the fields as they begin, the mission id is 0, which no table row has.
        Assert.Contains(
            Logged(LogKind.Warning, () => Panel.Use("Mission")),
            static line => line.EndsWith("mission id 0 not existed"));
        // Mission 10002 exists but slot 7 does not, and the warning must name the slot.
        Assert.Contains(
            Logged(LogKind.Warning, () => Panel.Use("Mission", 7, 10002)),
            static line => line.EndsWith("mission 7 not existed"));

        Panel.Use("Mission", 1, 10002);
        Assert.Equal(10002, Stage.World.MissionSys.GetMission(1)!.ID);
        // Stars belong to levels: in the camp this row must leave the mission in slot 1 open.
        Panel.Use("Complete star", 0);
        Assert.False(DoneSlots[1]);
        Panel.Use("Complete current missions");
        Assert.True(DoneSlots[1]);

        // A new mission opens the slot again, so that the key has something to complete.
        Panel.Use("Mission", 1, 10004);
        Player.Type(Key.F10);
        Assert.True(DoneSlots[1]);
    }

    [Fact]
    public void ALevelIsWonStarByStar()
    {
        Stage.Level(Player, 5);
        // Star 1 is slot 2, since slot 0 holds the level's goal. The C key then fills slots 1 to 3
        // and still leaves the goal open, so the level is not won yet.
        Panel.Use("Complete star", 1);
        Assert.Equal([false, false, true, false], DoneSlots);
        Player.Type(Key.C);
        Assert.Equal([false, true, true, true], DoneSlots);
        Panel.Use("Complete the level's goal");
        Assert.Equal((1, 3), (Stage.Record(5).PassCount, Stage.Record(5).MissionCompleteCount()));
    }

    [Fact]
    public void OneKeyWinsALevelWithAllItsStars()
    {
        Stage.Level(Player, 5);
        Player.Type(Key.F10);
        Player.Wait(1);
        // One win and three stars, the same record that the steps of the test above add up to.
        Assert.Equal((1, 3), (Stage.Record(5).PassCount, Stage.Record(5).MissionCompleteCount()));
    }

    [Theory]
    [InlineData("Unlock all levels", 0)]
    [InlineData("Full stars in all levels", 3)]
    public void AllLevelsOpenAndALateOneCanBeStarted(string row, int stars)
    {
        Stage.LightGreatLantern();
        Stage.LevelMap(Player, won: 1);
        Panel.Use(row);
        Assert.Equal(LevelManager.LevelCount, LevelManager.GetLastLevelId());
        // Level 1 was won once beforehand, so unlocking leaves its count at 1 while full stars
        // raise it to 3. The other levels must show 0 or 3 for both wins and stars.
        Assert.Equal(Math.Max(stars, 1), Stage.Record(1).PassCount);
        foreach (var id in ConfigManager.Level.GetKeyList().Skip(1))
            Assert.Equal((stars, stars), (Stage.Record(id).PassCount, Stage.Record(id).MissionCompleteCount()));

        // The last level that is no challenge; starting it shows that the late levels are really
        // open and not just recorded so.
        var level = Enumerable.Range(0, LevelManager.LevelCount).Select(static index => new LevelEntry(index))
            .Last(static entry => !entry.IsChallenge);
        LevelEntry.OpenDialog(level.Index);
        Player.StartLevel(level);
        Assert.Equal(level.ID, LevelManager.GetCurrentLevelId());
    }
}
