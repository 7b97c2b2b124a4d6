/*
 * Tests the level map: the ways to and from it, its scrolling, the pin that marks a level, and
 * what an isle shows and opens. Most tests enter through Stage.LevelMap with the latest level
 * reached, move the view with Map.SetViewToLevel and then look at rows named after the level's
 * index. The map has only a few rows, which it uses again for other levels as the view moves, so
 * many checks jump far and look for traces of the former level. Tests that change the level table
 * do so before the map is entered.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.UI.Level;

namespace Tolvan.Play.Tests;

public sealed class LevelMapTests : PlayTest
{
    private static LevelMapUI Map => UIManager.FindUI<LevelMapUI>()!;

    /// <summary>
    /// Computed at each call, so it follows when a test adds levels to the table.
    /// </summary>
    private static int LastLevel => LevelManager.LevelCount - 1;

    /// <summary>
    /// Tries the levels from the first one up. The cast to a nullable number matters: without it, a
    /// pin that is nowhere in view would read as level 0.
    /// </summary>
    private static int? PinnedLevel => Enumerable.Range(0, LastLevel + 1).Select(static level => (int?)level)
        .FirstOrDefault(static level => Widgets.IsShown($"LevelSceneItem_{level}/Content/ClickArea/PinHolder/Pin"));

    [Fact]
    public void ButtonsAndBackKeyLeadThereAndBackAndTheGameBeginsWhereItWasLeft()
    {
        Player.Tap("NavLevel");
        // Pressed while the map is still on its way, the back key must neither ask about quitting
        // nor turn round. Below, the test waits until ReadyUI is gone before it presses the key
        // again, and then it does lead to the camp.
        Player.Type(Key.Escape);
        Player.Wait(1);
        Assert.False(Widgets.IsShown("QuitUI"));
        Player.Restart();
        Assert.True(WorldHelper.IsNotWorld());
        Assert.Equal(0, PinnedLevel);
        Assert.False(Widgets.IsShown("NavLevel"));

        Player.Tap("NavCamp");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.Tap("NavLevel");
        Player.WaitUntil(static () => WorldHelper.IsNotWorld() && !Widgets.IsShown("ReadyUI"));
        Player.Type(Key.Escape);
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Assert.False(Widgets.IsShown("LevelMapUI"));
        Player.Restart();
        Assert.True(WorldHelper.IsCampWorld());
    }

    [Fact]
    public void InAWideWindowTheGemsLeaveTheMiddleToTheMap()
    {
        Player.Resize(1920, 1080);
        Player.Step();
        var atHome = Gems();

        Player.Tap("NavLevel");
        Player.WaitUntil(static () => WorldHelper.IsNotWorld());
        Player.Wait(1);
        // The range is the right edge of a window 1920 wide. Back in the camp the gems have to
        // stand exactly where they were before.
        Assert.InRange(Gems().X, 1700, 1920);

        Player.Tap("NavCamp");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        Player.Wait(1);
        Assert.Equal(atHome, Gems());

        static Vector2 Gems() => Hands.PlaceOf(Widgets.Get("CurrencyUI/Gem"));
    }

    [Theory]
    [InlineData(4, 5, 0, 5)]
    [InlineData(4, 9, 0, 4)]
    [InlineData(7, 12, 2, 7)]
    [InlineData(7, 12, 3, 8)]
    [InlineData(null, null, 0, null)]
    public void ThePinComesToRestInView(int? current, int? latest, byte roundsWon, int? expected)
    {
        // Null stands for the last level, and for a latest level one beyond it. From 4 the pin
        // moves on to 5 if that is the latest, but stays if the latest is 9. Index 7 is the
        // challenge with id 8: two rounds won keep the pin there, three send it on to 8.
        Stage.LevelMap(Player, latest ?? LastLevel + 1);
        Stage.Record(8).PassCount = roundsWon;
        // The pin is placed on entering, so the map is left and entered again once the record and
        // the current level are set.
        LevelManager.LeaveLevelMap();
        LevelManager.Info.CurrentLevelIndex = current ?? LastLevel;
        LevelManager.EnterLevelMap();
        Player.Wait(0.5f);

        Assert.Equal(expected ?? LastLevel, PinnedLevel);
        Assert.InRange(Hands.PlaceOf(Widgets.Get("Pin")).Y, 250, 1050);
        // The remainder lies between -180 and 180, so whole turns count as upright, and 359.95
        // degrees is only 0.05 off.
        Assert.Equal(0, MathF.IEEERemainder(Widgets.Get("Pin").Angle, 360), 0.1f);
    }

    [Fact]
    public void WheelAndDragReachBothEndsWithTheSameTenRows()
    {
        Stage.LevelMap(Player);
        var rows = Rows();
        // Far more than the way is long, as are the pulls below: the map must stop at its ends by
        // itself.
        Player.Wheel(Hands.ScreenMiddle, 4 * LastLevel);
        Player.Wait(1);
        Assert.InRange(Hands.PlaceOf(Widgets.Get($"LevelSceneItem_{LastLevel}/Content")).Y, 250, 1050);
        Assert.False(Widgets.IsShown("Pin"));

        for (var pulls = 0; pulls < LastLevel / 2; pulls++)
            Player.Drag(new Vector2(360, 200), new Vector2(360, 1100), 10);
        Player.Wait(2);
        Assert.Equal(0, PinnedLevel);
        // A pull that ends above an isle must not count as a tap on it.
        Assert.False(Widgets.IsShown("GuideLevelDetailUI"));
        Assert.Equal(10, rows.Count);
        // Compares the row objects themselves: after the journey to both ends they must be the
        // same ten, with none created or dropped on the way.
        Assert.True(rows.SetEquals(Rows()));

        Map.EnableDrag(false);
        var place = Widgets.Get("Pin").Parent!.Position;
        Player.Drag(new Vector2(360, 1100), new Vector2(360, 200), 10);
        Player.Wheel(Hands.ScreenMiddle, 3);
        Player.Wait(0.5f);
        // With dragging switched off, neither the hand nor the wheel may move the map.
        Assert.Equal(place, Widgets.Get("Pin").Parent!.Position);

        static HashSet<SceneObject> Rows() =>
            [.. Widgets.Shown().Where(item => item.Name.StartsWith("LevelSceneItem_"))];
    }

    [Fact]
    public void TheWayMayGrowTo177Levels()
    {
        const int isle = 4;
        const int challenge = 8;
        var table = (IDictionary<int, LevelCfgLine>)ConfigManager.Level.GetLineList();
        // Every thirteenth id becomes a challenge, the first being 37, since 37 % 13 = 11. The
        // others repeat the ordinary isle.
        for (var id = 25; id <= 177; id++)
            table[id] = table[id % 13 == 11 ? challenge : isle];
        Stage.LevelMap(Player, 150);
        Assert.InRange(Hands.PlaceOf(Widgets.Get("LevelSceneItem_150/Content/ClickArea/PinHolder/Pin")).Y, 250, 1050);

        // The far end, the beginning and the middle, so each step is a jump that leaves no row
        // with its old level.
        foreach (var level in (int[])[176, 0, 99])
        {
            Map.SetViewToLevel(level);
            Player.Step();
            Assert.InRange(Hands.PlaceOf(Widgets.Get($"LevelSceneItem_{level}/Content")).Y, 250, 1050);
            var rows = Widgets.Shown().Where(item => item.Name.StartsWith("LevelSceneItem_"));
            var heights = rows.Select(row => Hands.PlaceOf(row).Y).ToList();
            // Rows must also keep their order after a jump: in the sequence in which they are
            // shown, no row may have a greater Y than the one before it.
            Assert.Equal(heights.OrderDescending(), heights);
        }

        Player.Tap("LevelSceneItem_99/Content/ClickArea");
        Assert.True(Widgets.IsShown("LevelDetailUI"));
    }

    [Fact]
    public void AFarIsleStandsOnTheGroundOfItsLevelAndTheFirstOfARegionBearsItsName()
    {
        Stage.LevelMap(Player, 25);
        (int, string)[] isles = [(33, "Asleep"), (23, "Isle"), (24, "Isle"), (25, "Isle"), (26, "Asleep")];
        // Levels up to 25 are open, so 26 and 33 are asleep. The ground and the mark change
        // between 23 and 24, and the order of visits makes rows change in both directions.
        foreach (var (level, land) in isles)
        {
            Map.SetViewToLevel(level);
            Player.Step();
            var scenery = Widgets.Get($"LevelSceneItem_{level}/Content/Scenery");
            var isFar = level > 23;
            Assert.Equal(isFar, scenery.Find($"{land}/Ground")!.Get<Image>()!.Sprite!.Name == "isle-wind");
            Assert.Equal(isFar, scenery.Find($"{land}/Mark")!.Get<Image>()!.Sprite!.Name.StartsWith("mark-1-"));
            Assert.Equal(level == 24, scenery.Find("Region")!.IsActive);
        }

        Assert.Equal("Whistling Downs", Widgets.Text("LevelSceneItem_24/Content/Scenery/Region/Text"));
        // Regions count from 1, so the name of region 1 is at FirstRegion itself, hence the - 1.
        Assert.DoesNotContain('<', Lang.Get(TextId.FirstRegion + new LevelEntry(LastLevel).Region - 1));
    }

    [Fact]
    public void AnIsleBehindTheLastChallengeBelongsToTheLastRegion()
    {
        var table = (IDictionary<int, LevelCfgLine>)ConfigManager.Level.GetLineList();
        // Ids are one above the index, so LastLevel + 2 is the first free id. From here on
        // LastLevel means the added isle, and LastLevel - 1 the challenge before it.
        table[LastLevel + 2] = table[25];
        Stage.LevelMap(Player, LastLevel);
        Assert.Equal(new LevelEntry(LastLevel - 1).Region, new LevelEntry(LastLevel).Region);
        Assert.False(Widgets.Get($"LevelSceneItem_{LastLevel}/Content/Scenery").Find("Region")!.IsActive);
    }

    [Theory]
    [InlineData(1, 0, "", "GuideLevelDetailUI")]
    [InlineData(4, 1, "02", "LevelDetailUI")]
    [InlineData(7, 2, "01", "ChallengeDetailUI")]
    [InlineData(7, 3, "012", "ChallengeDetailUI")]
    [InlineData(10, 0, "", "ToastUI")]
    public void AnIsleShowsItsStarsAndOpensItsDialog(int level, byte passes, string stars, string window)
    {
        // Missions 0 and 2 are done. An ordinary isle shows these as stars 0 and 2, but only once
        // it has been passed; a challenge ignores them and shows a star for each round won. Level
        // 10 lies beyond the latest, 9, so it only gives a toast.
        var record = Stage.Record(level + 1);
        (record.PassCount, record.MissionHistory) = (passes, 0b101);
        Stage.LevelMap(Player, 9);
        Map.SetViewToLevel(level);
        Player.Tap($"LevelSceneItem_{level}/Content/ClickArea");

        var shown = "012".Where(star => Widgets.IsShown($"LevelSceneItem_{level}/Content/Progress/Star{star}"));
        Assert.Equal(stars, string.Concat(shown));
        Assert.Equal(window, UIManager.FindNotPermanentUi()?.Name);
    }

    [Fact]
    public void AnIsleInTheMistTellsWhichOneOpensItAndTheHomeIsleLeadsHome()
    {
        Stage.LevelMap(Player, 3);
        Player.Tap("LevelSceneItem_4/Content/ClickArea");
        Assert.Contains("Snail's Jetty", Widgets.Text("ToastUI/Value"));
        // The home isle has index -1, just before the first level, so the view must go there
        // before it can be tapped.
        Map.SetViewToLevel(0);
        Player.Tap("LevelSceneItem_-1/Content/ClickArea");
        Player.WaitUntil(WorldHelper.IsCampWorld);
    }

    [Fact]
    public void AMissionThatIsDoneInLevelsLeadsToTheMap()
    {
        Assert.True(MissionGuideHelper.JumpToTarget(4, "mission"));
        Player.WaitUntil(() => Widgets.IsShown("LevelMapUI") && WorldHelper.IsNotWorld());
    }

    [Fact]
    public void ASweepRewardIsToldOnce()
    {
        // The reward is kept until the map is next entered. Showing it uses it up, so a second
        // visit stays silent.
        LevelManager.SetDisplaySweepReward(4, 1, 3000101);
        Stage.LevelMap(Player, 4);
        Assert.True(Widgets.IsShown("MessageBoxUI"));
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
        Stage.LevelMap(Player, 4);
        Assert.False(Widgets.IsShown("MessageBoxUI"));
    }
}
