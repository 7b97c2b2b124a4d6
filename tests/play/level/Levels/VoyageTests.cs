/*
 * Plays the first nine levels in order through the game's own widgets, then goes back to the camp
 * and lets the habit player open the orbs that the wins sent there. Win plays one level and needs
 * the level map on the screen, which the first curtain tap opens.
 */
using OrvoGame.Home;
using OrvoGame.Level;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

/// <summary>The levels as one player meets them, with nothing staged but the energy.</summary>
public sealed class VoyageTests : PlayTest
{
    /// <summary>Past the first challenge.</summary>
    private const int Isles = 9;

    [Fact]
    public void OneLevelLeadsToTheNextAndTheRewardsWaitInTheCamp()
    {
        Player.TapThroughCurtain("NavLevel");
        for (var index = 0; index < Isles; index++)
        {
            Win(new LevelEntry(index));
            Assert.Equal(index + 1, LevelManager.Info.LatestLevelIndex);
        }

        Player.TapThroughCurtain("NavCamp");
        var rewards = Stage.World.GetLootOrbLayer().GetLootOrbList();
        Assert.True(rewards.Count >= Isles - 2, $"{rewards.Count} orbs");

        var end = Player.Clock.Seconds + 600;
        // The limit of 600 seconds on the player's clock only ends the loop; the assert after it
        // decides whether the test passes.
        new HabitPlayer(Player).PlayUntil(() => AreAllOpened() || Player.Clock.Seconds > end);
        Assert.True(AreAllOpened(), Situation.Describe());

        bool AreAllOpened() => rewards.TrueForAll(static orb => !orb.IsAlive);
    }

    private void Win(LevelEntry level)
    {
        HomeManager.AddUserPower(level.Cost);
        Player.Tap($"LevelSceneItem_{level.Index}/Content/ClickArea");
        Player.StartLevel(level);
        // The controller is taken once, so the loop and the assert look at the same run.
        var (run, end) = (LevelManager.LevelController!, Player.Clock.Seconds + 600);
        new HabitPlayer(Player) { Aims = [0] }.PlayUntil(() => run.IsOver || Player.Clock.Seconds > end);
        Assert.True(run.Record.PassCount == 1, $"Level {level.ID}\n{Situation.Describe()}");
        Player.LeaveWonLevel(level);
    }
}
