/*
 * Plays a beginner's game through the tutorial and on with habits for twenty minutes of game time,
 * then checks that workers, land, houses and stars have come of it.
 */
using OrvoGame.Home;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

public sealed class FirstSessionTests() : PlayTest(new TestPlayer(isBeginner: true))
{
    [Fact]
    public void TheTutorialAndTwentyMinutesOfHabitsMakeAHome()
    {
        var end = Player.Clock.Seconds + 20 * 60;

        new Pupil(Player) { LevelsToWin = 3, CampHabits = new HabitPlayer(Player).TakeTurn }
            .PlayUntil(() => Player.Clock.Seconds > end, 21);

        // Described once, so that a failing check tells the state of the whole camp.
        var situation = Situation.Describe();
        Assert.True(Stage.Workers.Count >= 6, situation);
        Assert.True(Stage.World.GetFogLayer().GetUnlockChunkCount() >= 4, situation);
        Assert.True(Stage.Things.Exists(static thing => thing.Kind == ElementKind.BuildHouse), situation);
        Assert.True(HomeManager.GetStarCount() >= 3, situation);
    }
}
