/*
 * Checks that time away counts for sleep and energy, whichever way the player was absent. The
 * constructor puts two workers to bed before each case, Leave carries out the absence, and
 * Sleepers tells how many haven't woken yet.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Home;
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

/// <summary>Two workers whom the tutorial has sent to bed.</summary>
public sealed class TimeAwayTests : PlayTest
{
    private const int House = 1600101;
    private const int Worker = 1021;

    public TimeAwayTests()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(House, at, at + new Vector2Int(-3, 0));
        Stage.Hatch(Worker, at + new Vector2Int(0, 3));
        Stage.Hatch(Worker, at + new Vector2Int(-2, 3));
        // Takes the workers' strength, so that they go to the two houses to sleep.
        EventManager.Send(new InstructionEvent(InstructionActionType.CleanNpcPower));
        Player.WaitUntil(() => Sleepers == 2, 30);
    }

    public enum Absence
    {
        Quit,
        Minimised,
        ComputerAsleep,
    }

    private static int Sleepers => Stage.Workers.Count(static worker => worker.Work.IsSleeping);

    [Theory]
    [InlineData(Absence.Quit)]
    [InlineData(Absence.Minimised)]
    [InlineData(Absence.ComputerAsleep)]
    public void SleepAndEnergyGoOnWhileThePlayerIsAway(Absence absence)
    {
        const int Hour = 3600;
        // One point for each userPowerTime seconds: were that 120, an hour would give 30.
        var energy = Hour / ConfigManager.CoreData.userPowerTime;
        // More than there is, which leaves 0.
        HomeManager.CostUserPower(1000);

        Leave(absence, 1);
        Player.Wait(1);
        Assert.Equal((2, 0), (Sleepers, HomeManager.GetUserPower()));

        Leave(absence, Hour);
        Player.Wait(1);
        Assert.Equal((0, energy), (Sleepers, HomeManager.GetUserPower()));

        // An absence of no length must not pay out the past hour again.
        Leave(absence, 0);
        Assert.Equal(energy, HomeManager.GetUserPower());
    }

    [Theory]
    [InlineData(Absence.Quit)]
    [InlineData(Absence.Minimised)]
    [InlineData(Absence.ComputerAsleep)]
    public void TheCampGetsAllTheTimeThatWasSpentInLevels(Absence absence)
    {
        Stage.Level(Player, 1);
        Leave(absence, 3600);
        // The short absence comes second, so a game that remembered just the last one would leave
        // the workers asleep.
        Leave(absence, 1);

        Stage.LevelMap(Player);
        Player.Tap("NavCamp");
        Player.Wait(2);
        // The worker count is checked too, since an empty camp has no sleepers either.
        Assert.Equal((2, 0), (Stage.Workers.Count, Sleepers));
    }

    [Fact]
    public void TheTutorialWakesOneWorkerOrAll()
    {
        EventManager.Send(new InstructionEvent(InstructionActionType.AwakenNpc));
        Assert.Equal(1, Sleepers);

        EventManager.Send(new InstructionEvent(InstructionActionType.AwakenAllNpc));
        Assert.Equal(0, Sleepers);
        Assert.All(Stage.Workers, static worker => Assert.False(worker.Work.IsTired()));
    }

    private void Leave(Absence absence, double seconds)
    {
        if (absence == Absence.Quit)
            Player.Restart(seconds);
        else if (absence == Absence.Minimised)
            Player.LookAway(seconds);
        else
            Player.Clock.Advance(seconds);
        Player.Step();
    }
}
