using OrvoGame.Home;
using OrvoGame.Level;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

public sealed class WorldChangeTests : PlayTest
{
    /// <summary>A few hundred bytes a change would show; the test runner's own breathing doesn't.</summary>
    private const int MemorySlack = 64 * 1024;

    private const int Won = 6;

    /// <summary>With mist, grumbles, a clock, workers, a win.</summary>
    private static readonly int[] Round = [24, 20, 8, 21, Won];

    [Fact]
    public void TwoHundredChangesOfWorldLeaveNothingBehind()
    {
        Player.FrameSeconds = 0.1f;
        Stage.Hatch(1011, Stage.World.BeginPos);
        var firstCamp = WatchWorld();
        Travel(changes: 10);
        var (objects, memory) = (CountObjects(), GC.GetTotalMemory(forceFullCollection: true));

        for (var i = 0; i < 19; i++) { Travel(10); Console.WriteLine($"{CountObjects().Values.Sum()} {GC.GetTotalMemory(true) - memory}"); }

        Assert.Equal(objects, CountObjects());
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - memory, long.MinValue, MemorySlack);
        Assert.False(firstCamp.IsAlive);
    }

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private static WeakReference WatchWorld() => new(Stage.World);

    /// <summary>Hidden and pooled ones too, by the top of their tree.</summary>
    private static SortedDictionary<string, int> CountObjects() =>
        new(Host.Scene.Top.AggregateBy(static top => top.Name, 0, static (sum, top) => sum + Count(top)).ToDictionary());

    private static int Count(SceneObject item) => 1 + Enumerable.Range(0, item.ChildCount).Select(item.Child).Sum(Count);

    private void Travel(int changes)
    {
        for (var i = 0; i < changes / 2; i++)
            Visit(Round[i % Round.Length]);
        Player.Wait(5);
    }

    /// <summary>From the camp over the level map into a level, and back out of the middle of play.</summary>
    private void Visit(int levelId)
    {
        Host.Random.Seed(0);
        Stage.LevelMap(Player, won: 23);
        Stage.Level(Player, levelId);
        var end = Player.Clock.Seconds + 4;
        new HabitPlayer(Player).PlayUntil(() => Player.Clock.Seconds > end);
        if (levelId == Won)
        {
            Stage.WinLevel(1, 2, 3);
            Player.Tap("LevelVictoryUI/Dialog/ConfirmButton");
        }

        LevelManager.LeaveLevel(false);
        HomeManager.EnterHome();
        Player.Step(2);
    }
}
