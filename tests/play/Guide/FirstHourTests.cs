/*
 * Lets a pupil play a beginner's game until a given lesson has ended and checks the lessons along
 * the way. One test records lessons, windows and buttons in their order, one restarts the game at
 * every new state, and one mixes in random fumbling. Each hooks a local function into the pupil's
 * BeforeTurn, and HasEnded reads from the guide's data whether a lesson is done.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Data.Behavior;
using OrvoGame.Guide;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests;

/// <summary>A new player who does only what the screen asks for gets through, whatever else happens.</summary>
public sealed class FirstHourTests() : PlayTest(new TestPlayer(isBeginner: true, isOnline: true))
{
    /// <summary>From the first petal to the orb that waits at home after three levels.</summary>
    private static readonly int[] Chain = [.. Enumerable.Range(1, 16)];

    private static GuideInfo Guide => PlayerManager.GetGuideData();

    [Fact]
    public void The_lessons_come_in_their_order_each_button_with_its_own_and_no_window_barges_in()
    {
        // Lesson 1 is entered by hand, since the handler is registered when the game is already
        // there, and Look needs a last lesson from its first call on.
        var (lessons, windows, buttons) = (new List<int> { 1 }, new HashSet<string>(), new Dictionary<string, int>());
        EventManager.Register<GuideStepStartEvent>(step => lessons.Add(GuideInfo.SplitGuideGroup(step.GuideID)));
        var pupil = new Pupil(Player) { LevelsToWin = 3, BeforeTurn = Look };

        pupil.PlayUntil(() => HasEnded(Lesson.Orb), minutes: 8);

        // A lesson can report several steps. Distinct keeps the first of each in order, so 1, 1,
        // 2, 3, 3 becomes 1, 2, 3.
        Assert.Equal(Chain, lessons.Distinct());
        Assert.Equal(
            ["GuideLevelDetailUI", "GuideLevelRewardUI", "GuideNewNpcShowUI", "LevelGoalUI", "LevelVictoryUI"],
            windows.Order());
        // Each button with the lesson during which it was first seen. Look also watches for
        // Activity, Pass and SeasonBundle, so their absence here means they must not have appeared
        // yet.
        Assert.Equal(
            [("NavLevel", 10), ("NavCamp", 15), ("NavShop", 16), ("Mail", 16), ("Chain", 16), ("Book", 16)],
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

    /// <summary>Each step is left once, and each window and each level too.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2 * 24 * 3600)]
    public void Leaving_at_every_step_loses_no_lesson(int secondsAway)
    {
        // Add is true only for a state not seen before, so each brings one restart. Without this
        // the pupil would be thrown out of the same state again and again.
        var left = new HashSet<(int Step, bool IsRunning, Type? Window, int? Level)>();
        new Pupil(Player) { LevelsToWin = 3, BeforeTurn = Leave }.PlayUntil(() => HasEnded(Lesson.Orb));

        Assert.DoesNotContain(Chain, static group => !HasEnded((Lesson)group));
        // Makes sure that every lesson really was left at least once, or the check above would
        // prove little.
        Assert.Equal(Chain, left.Select(static at => GuideInfo.SplitGuideGroup(at.Step)).Intersect(Chain).Order());

        void Leave()
        {
            var level = LevelManager.LevelController?.LevelIndex;
            if (left.Add((Guide.CurrentGuideID, Guide.IsGuiding, Sight.Window?.GetType(), level)))
                Player.Restart(secondsAway);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Fumbling_locks_nobody_in(int seed)
    {
        // The game, the hands and the dice all get their seed from the test's case, so a failing
        // one can be played again.
        Host.Random.Seed((uint)seed);
        var (hands, dice) = (new RoughHands(Player, seed), new Random(seed));
        new Pupil(Player, seed) { LevelsToWin = 3, BeforeTurn = Fumble }
            .PlayUntil(() => HasEnded(Lesson.Orb), minutes: 40);

        Assert.NotNull(Sight.Bar("NavShop"));

        void Fumble()
        {
            // Half of the turns have no fumble, a quarter have one, an eighth two, and so on: one
            // per turn on average.
            while (dice.Next(2) == 0)
                hands.Fumble();
        }
    }

    /// <summary>
    /// A lesson missing from the map reads as the default value instead of throwing, so this can be
    /// asked before the lesson begins.
    /// </summary>
    private static bool HasEnded(Lesson lesson) =>
        Guide.GuideMap.GetValueOrDefault((int)lesson) == GuideManager.GUIDE_FINISH_FLAG;
}
