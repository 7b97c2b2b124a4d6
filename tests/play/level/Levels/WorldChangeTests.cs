using System.Runtime.CompilerServices;
using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.World;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Tests;

public sealed class WorldChangeTests : PlayTest
{
    /// <summary>Pooled tiles get the vertices of an edge when they first lie at a shore, which levels off.</summary>
    private const int Settling = 1024 * 1024;

    private const int Noise = 64 * 1024;
    private const int Won = 6;

    /// <summary>With mist, grumbles, a clock, workers, a win.</summary>
    private static readonly int[] Round = [24, 20, 8, 21, Won];

    private readonly ConditionalWeakTable<GameWorld, object?> _worlds = [];

    [Fact]
    public void TwoHundredChangesOfWorldLeaveNothingBehind()
    {
        Player.FrameSeconds = 0.1f;
        LevelManager.Info.LatestLevelIndex = Round.Max() - 1;
        Stage.Hatch(1011, Stage.World.BeginPos);
        HomeManager.GetDailyInfo().ChestInfo.CountSeconds = 0; // or it would come on the way
        EventManager.Register<LoadWorldEvent>(_ => _worlds.Add(Stage.World, null));

        var after10 = Travel(changes: 10);
        var objects = CountObjects();
        var after100 = Travel(changes: 90);
        var after200 = Travel(changes: 100);

        Assert.Equal(objects, CountObjects());
        Assert.Same(Stage.World, Assert.Single(_worlds).Key);
        Assert.InRange(after200 - after10, long.MinValue, Settling);
        Assert.InRange(after200 - after100, long.MinValue, Noise);
    }

    /// <summary>Hidden and pooled ones too, by the top of their tree.</summary>
    private static SortedDictionary<string, int> CountObjects() => new(Host.Scene.Top
        .AggregateBy(static top => top.Name, 0, static (sum, top) => sum + Count(top))
        .ToDictionary());

    private static int Count(SceneObject item) =>
        1 + Enumerable.Range(0, item.ChildCount).Select(item.Child).Sum(Count);

    /// <summary>What the wins sent home is thrown away, so that the camp stays as it was.</summary>
    /// <returns>The memory in use at the end.</returns>
    private long Travel(int changes)
    {
        for (var i = 0; i < changes / 2; i++)
            Visit(Round[i % Round.Length]);
        Host.Whims.Seed(0); // things glint as they did
        Stage.Rebuild(static camp => camp.LootOrbInfo.LootOrbInfoList.Clear());
        Player.Wait(5);
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    private void Visit(int levelId)
    {
        var level = new LevelEntry(LevelInfo.ID2Index(levelId));
        Host.Random.Seed(0);
        HomeManager.AddUserPower(level.Cost);
        Stage.Record(levelId).PassCount = 1;
        Player.TapThroughCurtain("NavLevel");
        LevelEntry.OpenDialog(level.Index);
        Player.StartLevel(level);
        var end = Player.Clock.Seconds + 3;
        new HabitPlayer(Player).PlayUntil(() => Player.Clock.Seconds > end);
        if (levelId == Won)
            Win(level);
        else
            Leave(level);
    }

    private void Win(LevelEntry level)
    {
        Stage.WinLevel(1, 2, 3);
        Player.LeaveWonLevel(level);
        Player.TapThroughCurtain("NavCamp");
    }

    private void Leave(LevelEntry level)
    {
        Player.Tap("NavBack");
        if (level.IsChallenge)
            Player.Tap("ExitChallengeLevelUI/Dialog/QuitButton");
        Player.TapThroughCurtain("ExitCommonLevelUI/Dialog/ButtonPanel/Button1");
    }
}
