/*
 * Checks the goal banner: when it comes, when praise replaces it, where it lies and what a tap on
 * it points at. Begin raises the event of a starting step instead of playing the tutorial up to
 * it, and Merge then does the deed that a goal asks for. The banner's state is read through
 * HeadUpDataHandler and the shown widgets.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.UI;
using OrvoGame.UI.Guide;

namespace Tolvan.Play.Tests;

public sealed class BannerTests : LawnTest
{
    private const string Banner = "GuideHeadUpUI/Target";
    private const string Praise = "GuideHeadUpUI/PraiseText";
    private const int Seed = 1001101;
    private const int LevelGoal = 50010;

    [Theory]
    [InlineData(14, Seed)]
    [InlineData(16, 1001201)]
    [InlineData(24, 7001100)]
    [InlineData(61, 7001200)]
    public void AMergeEndsItsBannerWhichDoesNotComeBack(int step, int thing)
    {
        Begin(step);
        Assert.Equal(Lang.Get(ConfigManager.Guide[step]!.TitleName), Widgets.Text($"{Banner}/Text"));
        // A merge of something else must bring no praise. Row 2 keeps these things apart from the
        // ones merged in row 0.
        Merge(8001101, row: 2);
        Assert.False(Widgets.IsShown(Praise));

        Merge(thing);
        // An open window of this kind holds the praise back, as
        // TheFirstWorkerCanBeGreetedThoughATalkWaitsForTheBanner shows, so it is closed in case
        // the merge brought one.
        UIManager.CloseUI<GuideNewNpcShowUI>();
        Player.WaitUntil(() => Widgets.IsShown(Praise), 1);
        Player.WaitUntil(() => !Widgets.IsShown(Banner), 2);

        // The same step starts again, but its goal is already reached and must not be shown twice.
        Begin(step);
        Assert.False(Widgets.IsShown(Banner));
    }

    [Fact]
    public void AWideWindowHasItsBannerOffTheMiddle()
    {
        Player.Resize(1600, 900);
        Begin(73);
        Player.Wait(1);
        var banner = Widgets.Get(Banner);
        // Bounds.Max gives the right edge, so the whole banner has to end within the left third,
        // before x = 533.
        Assert.True(Hands.ToScreen(banner.LocalToWorld(new Vector3(banner.Rect!.Bounds.Max, 0))).X < 1600 / 3f);
    }

    [Fact]
    public void TheHouseEndsItsBannerWhichDoesNotComeBack()
    {
        Begin(73);
        Stage.Put(9900989, At(0, 0));
        Stage.Hatch(1011, At(-2, 0));
        Player.DoubleTap(At(0, 0));
        Player.WaitUntil(() => Widgets.IsShown(Praise), 30);
        Player.WaitUntil(() => !Widgets.IsShown(Banner), 2);

        Begin(73);
        Assert.False(Widgets.IsShown(Banner));
    }

    [Fact]
    public void OnlyTheNewestGoalStaysAndOnlyInItsWorld()
    {
        Begin(14);
        Begin(103);
        Assert.Single(UIManager.FindAllUI<GuideHeadUpUI>());
        // The newer goal, from step 103, has to survive a restart.
        Player.Restart();
        Assert.Equal(Lang.Get(71103), Widgets.Text($"{Banner}/Text"));

        Stage.LevelMap(Player);
        Assert.False(Widgets.IsShown(Banner));
        Stage.Level(Player, 1);
        Assert.False(Widgets.IsShown(Banner));
        // The camp's goal is completed while a level is on the screen. Its praise, text 72103, has
        // to wait until the camp is entered again.
        HeadUpDataHandler.ForceCompleteMission(39009);
        HeadUpDataHandler.Enqueue(71016, 72016, "", LevelGoal);
        Assert.Equal(Lang.Get(71016), Widgets.Text($"{Banner}/Text"));

        LevelManager.LeaveLevel(false);
        LevelManager.LeaveLevelMap();
        HomeManager.EnterHome();
        Player.WaitUntil(() => Widgets.IsShown(Praise), 1);
        Assert.Equal((Lang.Get(72103), 1), (Widgets.Text(Praise), Widgets.Get(Banner).Get<CanvasGroup>()!.Alpha));
        Player.WaitUntil(() => !Widgets.IsShown(Banner), 2);
        // The level's goal was never completed, so an empty queue shows that it was dropped on
        // leaving the level.
        Assert.Null(HeadUpDataHandler.Peek());
    }

    [Fact]
    public void TheFirstWorkerCanBeGreetedThoughATalkWaitsForTheBanner()
    {
        Begin(24);
        UIManager.OpenUI<GuideNewNpcShowUI>();
        HeadUpDataHandler.ForceCompleteMission(39013);
        UIManager.OpenUI<TalkUI>(3101, null);
        // Elsewhere praise comes within a second; after four it is held back, not just late.
        Player.Wait(4);
        Assert.False(Widgets.IsShown(Praise));

        Player.Tap("GuideNewNpcShow/ConfirmButton");

        Player.WaitUntil(() => Widgets.IsShown(Praise), 1);
        // The order matters: praise first, with the talk still hidden, and the talk only
        // afterwards.
        Assert.False(Widgets.IsShown("TalkUI/Dialog"));
        Player.WaitUntil(() => Widgets.IsShown("TalkUI/Dialog"), 2);
        Assert.False(Widgets.IsShown(Banner));
    }

    [Fact]
    public void ATapPointsAtTheThingOnceInAWhile()
    {
        Stage.Put(Seed, At(3, 3));
        Begin(14);
        Player.Tap(Banner);
        // The second tap comes while the first arrow is up and must not add another.
        Player.Tap(Banner);
        Player.Wait(0.6f);
        Assert.Single(UIManager.FindAllUI<ToastArrowUI>());
        Assert.InRange(Vector2.Distance(TestPlayer.PlaceOf(At(3, 3)), Hands.ScreenMiddle), 0, 5);

        // Now 0.6 + 3 = 3.6 seconds have passed, more than the 3.5 in which an arrow is expected
        // to go elsewhere in this class. An arrow found below would therefore be a new one, in
        // spite of the open tip.
        Player.Wait(3);
        SceneHelper.OpenUI<GuideElementTipUI>(Stage.Things[0].GetTransform(), Vector3.Zero, Seed);
        Player.Tap(Banner);
        Assert.Empty(UIManager.FindAllUI<ToastArrowUI>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapPointsAtWhatCouldBecomeTheThing(bool isInBubble)
    {
        // Step 16 wants 1001201, and in neither case does one lie on the lawn: it is either inside
        // an orb or still to be made from three seeds.
        if (isInBubble)
            Stage.World.GetLootOrbLayer().PushOrb(At(0, 0), [1001201, 1]);
        else
            Stage.Put(Seed, At(-1, 0), At(0, 0), At(2, 0));
        Begin(16);
        Player.Tap(Banner);
        Player.Step();
        Assert.True(Widgets.IsShown("ToastArrowUI"));
        Assert.False(Widgets.IsShown("ToastUI"));
    }

    [Theory]
    [InlineData(new int[0], "Mission2")]
    [InlineData(new[] { 3, 1 }, "Mission1")]
    public void ATapPointsAtTheMissionThatIsDone(int[] done, string slot)
    {
        Begin(162);
        // The counters are filled directly, without collecting. With 3 and 1 both done the arrow
        // goes to Mission1, whatever their order in the array; with none done it goes to Mission2.
        foreach (var mission in done.Select(Stage.World.MissionSys.GetMission))
            mission!.CollectCurCount = mission.CollectMaxCount;
        Player.Tap(Banner);
        Assert.Equal(slot, Widgets.Get("ToastArrowUI").Parent!.Name);
        Player.WaitUntil(() => !Widgets.IsShown("ToastArrowUI"), 3.5f);
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(960, 1280)]
    [InlineData(720, 1600)]
    [InlineData(360, 900)]
    public void ItKeepsClearOfCountersMissionsAndGoals(int width, int height)
    {
        Begin(14);
        Player.Resize(width, height);
        Player.Step(2);
        AssertClearOf("MissionKeyUI/Dragon", "CurrencyUI/Gem", "MissionUI/Mission", "NavigationUI/TopRightPanel");

        Stage.Level(Player, 4);
        HeadUpDataHandler.Enqueue(71016, 72016, "", LevelGoal);
        Player.Wait(1);
        // The content is opened by hand so that the banner is checked against the unfolded goal
        // too.
        Widgets.Get("LevelMainUI/Goal").Find("Content")!.SetActive(true);
        AssertClearOf("LevelMainUI/Goal", "LevelMainUI/Goal/Content", "LevelMainUI/Missions");
    }

    private static void AssertClearOf(params string[] widgets)
    {
        var banner = Corners(Banner);
        // The smaller maximum minus the larger minimum is the overlap along an axis; one axis
        // without overlap is enough. A banner from x = 0 to 100 and a widget from 100 to 150 give
        // 100 - 100 = 0, so touching is allowed.
        Assert.All(widgets, widget => Assert.True(
            Vector3.Min(banner.Max, Corners(widget).Max) - Vector3.Max(banner.Min, Corners(widget).Min)
                is { X: <= 0 } or { Y: <= 0 }));

        static (Vector3 Min, Vector3 Max) Corners(string widget)
        {
            var item = Widgets.Get(widget);
            // Corners are taken to world space because the widgets have different parents and
            // their local coordinates can't be compared.
            var (middle, half) = (item.Rect!.Bounds.Center, item.Rect.Size / 2);
            return (item.LocalToWorld(new Vector3(middle - half, 0)), item.LocalToWorld(new Vector3(middle + half, 0)));
        }
    }

    private void Begin(int step)
    {
        EventManager.Send(new GuideStepStartEvent(step));
        Player.Wait(0.6f);
    }

    private void Merge(int thing, int row = 0)
    {
        // Two things lie side by side and the third has an empty tile between; dropping it on the
        // middle one brings all three together.
        Stage.Put(thing, At(-1, row), At(0, row), At(2, row));
        Player.Drag(At(2, row), At(0, row));
        Player.Wait(0.8f);
    }
}
