/*
 * Plays the first hour as a beginner and checks the tutorial from many sides: order, view, timing,
 * and survival of restarts, slow reading and fumbling. A Pupil does what the screen asks until a
 * given lesson has ended. The tests hook in through BeforeTurn, which runs their own function
 * ahead of the pupil's turns, or through Player.Stepped, and gather findings in local collections
 * that are asserted after the play. HasEnded reads the saved guide data, and IsSeen measures what
 * a talk window leaves visible.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests;

/// <summary>A new player who does only what the screen asks for gets through, whatever else happens.</summary>
public sealed class FirstHourTests() : PlayTest(new TestPlayer(isBeginner: true, isOnline: true))
{
    /// <summary>From the first petal to the orb that waits at home after three levels.</summary>
    private static readonly int[] Chain = [.. Enumerable.Range(1, 16)];

    /// <summary>
    /// Fetched at each use rather than kept, so that it is current after a restart.
    /// </summary>
    private static GuideInfo Guide => PlayerManager.GetGuideData();

    [Fact]
    public void TheLessonsComeInTheirOrderTheButtonsWithThemAndNoWindowBargesIn()
    {
        // Starting with 1 gives lessons[^1] a value before any event arrives; Distinct below
        // absorbs the repeat.
        var (lessons, windows, buttons) = (new List<int> { 1 }, new HashSet<string>(), new Dictionary<string, int>());
        EventManager.Register<GuideStepStartEvent>(step => lessons.Add(GuideInfo.SplitGuideGroup(step.GuideID)));
        var pupil = new Pupil(Player) { LevelsToWin = 3, BeforeTurn = Look };

        pupil.PlayUntil(() => HasEnded(Lesson.Orb), minutes: 8);

        Assert.Equal(Chain, lessons.Distinct());
        Assert.Equal(
            ["GuideLevelDetailUI", "GuideLevelRewardUI", "GuideNewNpcShowUI", "LevelGoalUI", "LevelVictoryUI"],
            windows.Order());
        // The number is the lesson during which a button was first seen. Activity, Pass and
        // SeasonBundle are looked for as well but not expected here, so any of them showing up
        // this early fails the test.
        Assert.Equal(
            [
                ("Setting", 1), ("NavLevel", 10), ("NavCamp", 15), ("NavShop", 16), ("Mail", 16), ("Chain", 16),
                ("Book", 16),
            ],
            buttons.Select(static first => (first.Key, first.Value)));

        pupil.LevelsToWin = 5;
        pupil.PlayUntil(() => HasEnded(Lesson.DailyTasks));

        Assert.Equal(5, LevelManager.Info.LatestLevelIndex);
        Assert.True(HasEnded(Lesson.LevelChest) && Widgets.IsShown("DailyTaskEntryUI"));

        void Look()
        {
            if (Sight.Window is { } window and not ToastUI)
                windows.Add(window.GetType().Name);
            foreach (var name in (string[])["NavLevel", "NavCamp", "NavShop", "Activity", "Pass", "SeasonBundle"])
                if ((Sight.Bar(name) ?? Sight.Bar("TopRightPanel/" + name)) is not null)
                    buttons.TryAdd(name, lessons[^1]);
            if (Sight.Bar("Folder/Content") is { } folder)
                foreach (var entry in Widgets.Below(folder).Where(entry => entry.Parent == folder))
                    buttons.TryAdd(entry.Name, lessons[^1]);
        }
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1766, 993)]
    public void WhoHasLostTheFirstPetalIsLedBackButNeverWhileTheViewIsInHand(int width, int height)
    {
        Player.Resize(width, height);
        new Pupil(Player).PlayUntil(static () => Sight.FindDragHint() is not null);
        Player.Wait(1);
        // The tile is remembered now, since the hint can't be relied on once the petal is out of
        // view.
        var petal = Sight.FindDragHint()!.Value.Thing.Location.Position;
        var (near, far) = (new Vector2(width, height) * 0.9f, new Vector2(width, height) * 0.1f);
        for (var i = 0; i < 3; i++)
            Player.Drag(near, far, 20);
        Assert.False(TestPlayer.IsInView(petal));

        Player.Press(near);
        // Twelve seconds is longer than the ten that bring the view back below, so only the held
        // finger can be what prevents it.
        Player.Wait(12);
        Assert.False(TestPlayer.IsInView(petal));
        Player.Release(near);
        for (var i = 0; i < 4; i++)
        {
            Player.Wait(3);
            // The wheel turns by -0.5, 0.5, -0.5 and 0.5, which adds up to zero. The four rounds
            // last twelve seconds, but no pause is longer than three, so the wait for the return
            // keeps starting anew.
            Player.Wheel(near, i % 2 - 0.5f);
        }

        Assert.False(TestPlayer.IsInView(petal));
        Player.Wait(10);
        Assert.True(TestPlayer.IsInView(petal));

        Player.Drag(near with { Y = height * 0.35f }, near with { Y = height * 0.7f }, 60);
        Player.Wait(1);
        Assert.False(TestPlayer.IsInView(petal));
        var view = Host.Camera!.VisibleArea;
        // The petal is out of view once more, yet this time even twelve seconds must not move the
        // camera.
        Player.Wait(12);
        Assert.Equal(view, Host.Camera.VisibleArea);
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1766, 993)]
    public void ATalkFollowsItsDeedInFullViewAndTheWorldWaitsForItsEnd(int width, int height)
    {
        Player.Resize(width, height);
        // Maps the ID of a talk's line to the element it is about. Keep the keys ascending: they
        // are compared with a sorted list, which also proves that each of these lines came up.
        var subjects = new Dictionary<int, int>
        {
            [1302] = 1001101, [1402] = 1001201, [2102] = 7900001, [4102] = 1001301, [5102] = 1200101,
            [6102] = 7001200, [8102] = 9900989, [9102] = 1600101,
        };
        var (faults, covered) = (new List<string>(), new Dictionary<int, bool>());
        // Positions at the previous step of a talk; null means that no talk was up then.
        Vector2[]? before = null;
        Player.Stepped += Look;

        new Pupil(Player) { LevelsToWin = 3 }.PlayUntil(() => HasEnded(Lesson.Orb));

        Assert.Empty(faults);
        Assert.Equal(subjects.Keys, covered.Keys.Order());
        Assert.DoesNotContain(true, covered.Values);

        void Look()
        {
            // Without a line or a world there is nothing to compare, and the next line counts as a
            // new beginning.
            if (UIManager.FindUI<TalkUI>()?.Line is not { } line || WorldManager.GetWorld() is not { } world)
            {
                before = null;
                return;
            }

            Vector2[] now = [.. Stage.Workers.Select(static worker => worker.Position), .. Stage.Things.Select(Place)];
            // Only the first step of a talk is tested for unfinished movement; later steps are
            // compared with the one before.
            if (before is null && IsBusy(world))
                faults.Add($"{line.ID} comes too early");
            // On the first step the left side is null, which is not equal to false, so no fault is
            // noted. A thing that appears or vanishes changes the sequence just as a moving one
            // does.
            if (before?.SequenceEqual(now) == false)
                faults.Add($"{line.ID} is not waited for");
            before = now;
            if (subjects.TryGetValue(line.ID, out var subject))
                covered[line.ID] = !Stage.Elements.Matcher.WithID(subject, true).TrueForAll(IsSeen);
        }

        static Vector2 Place(ElementMainEntity thing) => thing.Position;

        static bool IsBusy(GameWorld world)
        {
            world.Archive();
            var isLifting = false;
            foreach (var tile in world.Tiles)
                isLifting |= world.GetFogLayer().GetFog(tile) is { IsUnlocking: true };
            // The world is busy while fog lifts, an unlock is flying or a thing is off its tile;
            // 0.01 leaves room for rounding.
            return isLifting || world.GetUnlockSystemInfo().Flying.Length > 0 || Stage.Things.Exists(thing =>
                Vector2.Distance(thing.Position, world.GetTileWorldPosWithIndex(thing.Location.Position)) > 0.01f);
        }
    }

    [Fact]
    public void WhatATalkIsAboutIsInViewAlsoWhereItLiesFarApart()
    {
        const int Seed = 1001101;
        const int Sprout = 1001201;
        new Pupil(Player).PlayUntil(static () => Stage.TilesOf(Seed).Count == 3 && Sight.IsMapFree);
        var seeds = Stage.TilesOf(Seed).OrderBy(static tile => TestPlayer.PlaceOf(tile).Y).ToList();
        // The list is sorted by height on the screen, so the topmost seed is dropped on the lowest
        // and the merge happens at that end.
        Player.Drag(seeds[2], seeds[0]);
        Player.WaitUntil(static () => Sight.Shown<TalkUI>()?.Line?.ID == 1401);
        Player.Wait(1);
        Assert.Equal(3, Stage.TilesOf(Sprout).Count);
        Assert.All(Stage.Elements.Matcher.WithID(Sprout), static sprout => Assert.True(IsSeen(sprout)));
    }

    /// <summary>The player only taps drops: the longer the wait for one, the duller the lesson.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ThreeEggsWakeWithinFortySeconds(int seed)
    {
        const int Drop = 1200101;
        const int Egg = 7001200;
        // The game's own chance is seeded apart from the pupil's; both are needed to repeat a run.
        Host.Random.Seed((uint)seed);
        new Pupil(Player, seed).PlayUntil(static () => HasEnded(Lesson.WakeEggs));
        var begin = Player.PlayedSeconds;
        while (Stage.Elements.Matcher.WithID(Egg).Count < 3)
        {
            // With a pause of 1.5 seconds before each tap, at most 26 taps fit into the 40 seconds
            // allowed.
            Player.Wait(1.5f);
            if (Stage.TilesOf(Drop) is [var drop, ..])
                Player.Tap(drop);
        }

        Assert.InRange(Player.PlayedSeconds - begin, 0, 40);
    }

    [Fact]
    public void NoLockLiesOverTheBubbleThatTheHandPointsAtThoughTheViewWasFarAway()
    {
        Player.Resize(1600, 900);
        var pupil = new Pupil(Player) { LevelsToWin = 3 };
        pupil.PlayUntil(() => HasEnded(Lesson.WakePlot));
        // Moves the camera far out before the hand appears, so the lesson has to cope with that
        // view.
        Player.Wheel(Hands.ScreenMiddle, -20);
        pupil.PlayUntil(() => Guide.CurrentGuideID == 162 && Sight.HasHand);
        Player.Wait(1);
        var bubble = Sight.Shown<GuideHandSceneUI>()!.UITransform.Parent!;
        // The hand's parent is the bubble it points at. A touch there must reach the bubble and
        // not a lock above it.
        Assert.True(TestPlayer.Takes(bubble, Hands.PlaceOf(bubble)));
    }

    [Fact]
    public void TheFirstNightComesThoughOneHasSleptEnoughBeforeTheLastIsInBed()
    {
        var pupil = new Pupil(Player);
        pupil.PlayUntil(() => HasEnded(Lesson.House));
        var held = Stage.Workers[0];
        // One worker is held so that he can't go to bed while another falls asleep.
        Player.Press(Hands.ToScreen(new Vector3(held.Position + held.Actor.Middle, 0)));
        Player.WaitUntil(static () => Stage.Workers.Count(static glim => glim.Work.IsSleeping) == 1);
        Player.LookAway(3600);
        // Makes sure of the situation in question: after an hour away the sleeper is up again, and
        // the lesson still needs a night.
        Assert.DoesNotContain(Stage.Workers, static glim => glim.Work.IsSleeping);
        pupil.PlayUntil(() => HasEnded(Lesson.LeaveCamp));
    }

    [Fact]
    public void TheSettingsLockNobodyOutOfTheFirstEggs()
    {
        PlayerManager.SettingSys.SetMergeFive(true);
        new Pupil(Player).PlayUntil(static () => HasEnded(Lesson.WakePlot), minutes: 8);
    }

    /// <summary>Each step is left once, and each window and each level too.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2 * 24 * 3600)]
    public void LeavingAtEveryStepLosesNoLesson(int secondsAway)
    {
        // Add succeeds once per combination, so each is left a single time. Without this a restart
        // that leads back to the same step would repeat for ever.
        var left = new HashSet<(int Step, bool IsRunning, Type? Window, int? Level)>();
        new Pupil(Player) { LevelsToWin = 3, BeforeTurn = Leave }.PlayUntil(() => HasEnded(Lesson.Orb));

        Assert.DoesNotContain(Chain, static group => !HasEnded((Lesson)group));
        // Proves that the pupil was interrupted in each of the sixteen lessons, not merely that
        // they ended. Intersect drops repeats and groups outside the chain.
        Assert.Equal(Chain, left.Select(static at => GuideInfo.SplitGuideGroup(at.Step)).Intersect(Chain).Order());

        void Leave()
        {
            var level = LevelManager.LevelController?.LevelIndex;
            if (left.Add((Guide.CurrentGuideID, Guide.IsGuiding, Sight.Window?.GetType(), level)))
                Player.Restart(secondsAway);
        }
    }

    /// <summary>Behind what is left open the camp gets its time, and the lesson keeps its subject.</summary>
    [Fact]
    public void ReadingSlowlyLosesNoLesson()
    {
        var read = new HashSet<(int Step, int? Line)>();
        new Pupil(Player) { LevelsToWin = 3, BeforeTurn = Read }.PlayUntil(() => HasEnded(Lesson.Orb));

        Assert.DoesNotContain(Chain, static group => !HasEnded((Lesson)group));
        Assert.InRange(read.Count, 10, 100);

        void Read()
        {
            // The pause is tested first, so a step met while the camp is running is not marked as
            // read and can still be read once it pauses.
            if (WorldManager.GetCamp()?.IsPause() != true
                || !read.Add((Guide.CurrentGuideID, UIManager.FindUI<TalkUI>()?.Line?.ID)))
                return;
            var frameSeconds = Player.FrameSeconds;
            // The longest frames get through the 130 seconds in fewer steps; the old length is
            // restored for the pupil's own play.
            Player.FrameSeconds = Host.LongestFrame;
            Player.Wait(130);
            Player.FrameSeconds = frameSeconds;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void FumblingLocksNobodyIn(int seed)
    {
        Host.Random.Seed((uint)seed);
        var (hands, dice) = (new RoughHands(Player, seed), new Random(seed));
        new Pupil(Player, seed) { LevelsToWin = 3, BeforeTurn = Fumble }
            .PlayUntil(() => HasEnded(Lesson.Orb), minutes: 40);

        // The shop button comes with the last lesson of the chain, so it must be there by now.
        Assert.NotNull(Sight.Bar("NavShop"));

        void Fumble()
        {
            // Half of the turns have no fumble, a quarter have one, an eighth two: one per turn on
            // average.
            while (dice.Next(2) == 0)
                hands.Fumble();
        }
    }

    private static bool HasEnded(Lesson lesson) =>
        Guide.GuideMap.GetValueOrDefault((int)lesson) == GuideManager.GUIDE_FINISH_FLAG;

    /// <summary>
    /// True if the thing's place is above the top of the speaker's picture and below the upper edge
    /// of the screen. It measures from the talk window, so a talk must be up.
    /// </summary>
    private static bool IsSeen(ElementMainEntity thing)
    {
        var place = TestPlayer.PlaceOf(thing.Location.Position);
        var speaker = Widgets.Get("TalkUI/Dialog/LeftAvatar");
        var ears = Hands.ToScreen(speaker.LocalToWorld(new Vector3(speaker.Rect!.Bounds.Max, 0)));
        return place.Y > ears.Y && place.Y < Host.Screen.Height;
    }
}
