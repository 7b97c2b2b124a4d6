using System.Diagnostics;
using OrvoFramework;
using OrvoGame.Home;
using OrvoGame.Player;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>The real game with a full camp.</summary>
internal static class CampBench
{
    /// <summary>Times what the bare program takes.</summary>
    public const double FrameLimit = 1.2;

    private const int WarmUp = 8;
    private const int Rounds = 21;
    private const int Frames = 1200;

    public static void Run()
    {
        using var player = WindowSize.MakeTinyPlayer();
        FullCamp.Build(player);
        for (var i = 0; i < Frames; i++)
        {
            FullCamp.KeepWorkersBusy();
            player.Step();
        }

        var busy = Stage.Workers.Count(static worker => worker.Work.IsValidContract());
        Console.WriteLine($"full camp: {Stage.Things.Count} things, {busy} of {Stage.Workers.Count} workers at work");
        CompareFrames("near");
        player.Wheel(Hands.ScreenMiddle, -50);
        player.Wait(1);
        CompareFrames("far");
        MeasureTick(player);
        Measure.Print("saving", 10, 21, PlayerManager.ArchiveSys.SaveArchive);
        Measure.Print("loading", 300, 11, () =>
        {
            HomeManager.LeaveHome();
            PlayerManager.ArchiveSys.LoadArchive();
            HomeManager.EnterHome();
            player.Step();
        });
        player.Quit();
        ColdStart.Print("cold start, the first", player.Folders.Persistent);
        ColdStart.Print("cold start, later ones", player.Folders.Persistent);
    }

    private static void CompareFrames(string view)
    {
        var bare = new BareProgram(Offscreen.Graphics.Device, Host.Drawing);
        var rounds = Enumerable.Range(0, WarmUp + Rounds).Select(_ => (
            Bare: FrameCost.Of(_ => bare.Draw()).Microseconds,
            Game: FrameCost.OfSteps(static _ => FullCamp.KeepWorkersBusy()).Microseconds)).Skip(WarmUp).ToList();
        var (bareCost, cost) = (Median(rounds.Select(static round => round.Bare)),
            Median(rounds.Select(static round => round.Game)));
        Figures.Print(
            $"frame, {view}, {bare.Count} quads", cost / bareCost, FrameLimit, "x bare", $"{cost / 1000:0.0000} ms");
    }

    /// <summary>A software driver's threads make rounds differ by a third, so the best of them tells little.</summary>
    private static double Median(IEnumerable<double> rounds) => rounds.Order().ElementAt(Rounds / 2);

    /// <summary>The game's tick is timed by giving it one of its own between the frames.</summary>
    private static void MeasureTick(TestPlayer player)
    {
        var times = new double[Frames];
        var quiet = 0;
        for (var i = 0; i < Frames; i++)
        {
            FullCamp.KeepWorkersBusy();
            var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            OrvoManager.Tick(Hands.FrameTime);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            player.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == bytes)
                quiet++;
        }

        Figures.Print(
            "the game's tick", times.Average(), 0.1, "ms",
            $"worst {times.Max():0.00}, {quiet} of {Frames} frames allocate nothing");
    }
}
