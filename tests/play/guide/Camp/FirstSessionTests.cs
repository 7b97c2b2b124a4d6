using OrvoGame.Home;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

public sealed class FirstSessionTests() : PlayTest(new TestPlayer(isBeginner: true))
{
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1920, 1080)]
    public void TheTutorialAndTwentyMinutesOfHabitsMakeAHome(int width, int height)
    {
        Player.Resize(width, height);
        var end = Player.Clock.Seconds + 20 * 60;

        new Pupil(Player) { LevelsToWin = 3, CampHabits = new HabitPlayer(Player).TakeTurn }
            .PlayUntil(() => Player.Clock.Seconds > end, 21);

        var situation = Situation.Describe();
        Assert.True(Stage.Workers.Count >= 6, situation);
        Assert.True(Stage.World.GetFogLayer().GetUnlockChunkCount() >= 4, situation);
        Assert.True(Stage.Things.Exists(static thing => thing.Kind == ElementKind.BuildHouse), situation);
        Assert.True(HomeManager.GetStarCount() >= 3, situation);
    }
}
