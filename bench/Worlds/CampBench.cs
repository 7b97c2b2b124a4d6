/*
 * Builds one full camp and takes all its figures from it in turn: frames near and far, the tick,
 * saving and loading, and finally two cold starts in processes of their own. The order matters,
 * since the view stays zoomed out after the wheel turns, and the cold starts use the folder that
 * the player leaves behind.
 */
using System.Diagnostics;
using OrvoFramework;
using OrvoGame.Home;
using OrvoGame.Player;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>The real game with a full camp.</summary>
internal static class CampBench
{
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
        FrameComparison.Print("frame, near", static _ => FullCamp.KeepWorkersBusy());
        player.Wheel(Hands.ScreenMiddle, -50);
        player.Wait(1);
        FrameComparison.Print("frame, far", static _ => FullCamp.KeepWorkersBusy());
        MeasureTick(player);
        Measure.Print("saving", 10, 21, PlayerManager.ArchiveSys.SaveArchive);
        // Entering home and stepping once are part of the time, so the figure covers all the way
        // to the first frame after loading.
        Measure.Print("loading", 300, 11, () =>
        {
            HomeManager.LeaveHome();
            PlayerManager.ArchiveSys.LoadArchive();
            HomeManager.EnterHome();
            player.Step();
        });
        player.Quit();
        // The same call twice on the same folder: the second process can profit from whatever the
        // first has left there.
        ColdStart.Print("cold start, the first", player.Folders.Persistent);
        ColdStart.Print("cold start, later ones", player.Folders.Persistent);
    }

    /// <summary>The game's tick is timed by giving it one of its own between the frames.</summary>
    private static void MeasureTick(TestPlayer player)
    {
        var times = new double[Frames];
        var quiet = 0;
        for (var i = 0; i < Frames; i++)
        {
            FullCamp.KeepWorkersBusy();
            // Only the tick is timed, but the count of bytes spans the tick and the whole step
            // after it, on this thread alone. KeepWorkersBusy comes before both readings and so
            // stays out of them.
            var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            OrvoManager.Tick(Hands.FrameTime);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            player.Step();
            if (GC.GetAllocatedBytesForCurrentThread() == bytes)
                quiet++;
        }

        Figures.Print("the game's tick", times.Average(), 0.1, "ms", $"worst {times.Max():0.00}");
        // With 900 quiet frames out of 1200 this gives 100 * 300 / 1200 = 25, just at the limit.
        Figures.Print("frames that allocate anything", 100.0 * (Frames - quiet) / Frames, 25, "%");
    }
}
