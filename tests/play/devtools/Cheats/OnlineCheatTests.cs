/*
 * Uses the developer tools in an online game, on an event's island and on the pass and its tasks.
 * The pass test is one chain: points, daily tasks, new tasks and season tasks build on each other.
 */
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

public sealed class OnlineCheatTests() : CheatTest(isOnline: true)
{
    [Fact]
    public void NoRowFailsOnAnEventsIsland()
    {
        Stage.Activity(Player);
        UseEveryRowAndKey("-9");
    }

    [Fact]
    public void TasksAreFilledAndPayWhenNewOnesAreDrawn()
    {
        var pass = PlayerManager.PassSys;
        Player.WaitUntil(pass.IsAvailable);
        Panel.Use("Points +", 25);
        Assert.Equal(25, pass.GetPoint());

        Panel.Use("Complete pass daily tasks");
        var daily = pass.Tasks.GetDailyTasks();
        Assert.Equal(daily.Length, pass.Tasks.CanClaimTaskCount());
        Panel.Use("Draw new pass daily tasks");
        // Drawing new tasks pays the finished ones first: the 25 points from above plus each
        // reward.
        Assert.Equal(25 + daily.Sum(static task => task!.Reward), pass.GetPoint());
        Assert.Equal(0, pass.Tasks.CanClaimTaskCount());

        Panel.Use("Complete season tasks");
        Assert.Equal(pass.Tasks.GetSeasonTasks().Length, pass.Tasks.CanClaimTaskCount());
    }
}
