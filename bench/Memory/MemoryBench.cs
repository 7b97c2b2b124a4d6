/*
 * Watches the memory of the game in processes of their own. Run keeps a full camp on disk and
 * starts the bench again with its folder, then once more for the days. Play is the child's side:
 * it repeats the tour, prints the peak at each stop and compares the end with an earlier round. A
 * miss there makes Conclude return 1, which Run sees as a failed process.
 */
using System.Diagnostics;
using Tolvan.Desktop;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>The memory of a fresh process that makes the tour again and again, drawn and heard for real.</summary>
internal static class MemoryBench
{
    public const string Argument = "--memory";
    public const double Megabyte = 1 << 20;

    /// <summary>The runtime goes on optimising code for a long time, and garbage comes and goes.</summary>
    public const int GrowthLimit = 10;

    /// <summary>Without the window's own picture, which only a driver without a card keeps here.</summary>
    private const int Limit = 446;
    /// <summary>
    /// Must be more than 2, as growth is measured from the end of the second round.
    /// </summary>
    private const int Rounds = 4;
    private const int LiveGrowthLimit = 1;

    public static void Run()
    {
        using var camp = new KeptCamp(FullCamp.Build);
        if (!FreshProcess.Run([Argument, camp.Folder], Console.WriteLine))
            Figures.Fail("memory", "see above");
        if (!FreshProcess.Run([DaysBench.Argument], Console.WriteLine))
            Figures.Fail("memory over days", "see above");
    }

    public static int Play(string folder)
    {
        using var screen = new RealScreen();
        using var player = new TestPlayer(
            WindowSize.Real.Width, WindowSize.Real.Height, screen, isDevelopment: false, isOnline: true, from: folder,
            adjust: setup => StandIns.AsProgram(setup) with { Speakers = screen.Speakers });
        player.FrameSeconds = 0.1f;
        var ends = new List<(double Resident, double Live)>();
        for (var round = 1; round <= Rounds; round++)
        {
            foreach (var (name, visit) in Tour.Stops)
            {
                visit(player);
                // The peak of a process never falls, so single stops tell something only in the
                // first round.
                if (round == 1)
                    Print(name);
            }

            Print($"after tour {round}");
            // The resident size is read first, before Live forces a collection.
            ends.Add((Outside(), Live()));
        }

        Figures.Print("growth after tour 2, without pages", ends[^1].Resident - ends[1].Resident, GrowthLimit, "MB");
        Figures.Print("growth after tour 2, live objects", ends[^1].Live - ends[1].Live, LiveGrowthLimit, "MB");
        return Figures.Conclude();
    }

    /// <summary>
    /// Four bytes a pixel: 745 by 1324 makes about 3.8 MB.
    /// </summary>
    private static double Picture => 4 * WindowSize.Real.Width * WindowSize.Real.Height / Megabyte;

    public static double Live() => GC.GetTotalMemory(forceFullCollection: true) / Megabyte;

    private static double Pages() =>
        Host.Bundles.Loaded.SelectMany(static bundle => bundle.Pages).Sum(static page => page.DeviceBytes) / Megabyte;

    /// <summary>
    /// Pages are taken off, so that a different set of loaded bundles doesn't pass for growth.
    /// </summary>
    private static double Outside() => Environment.WorkingSet / Megabyte - Pages();

    private static void Print(string name)
    {
        using var process = Process.GetCurrentProcess();
        Figures.Print(
            $"peak, {name}", process.PeakWorkingSet64 / Megabyte - Picture, Limit, "MB",
            $"resident {process.WorkingSet64 / Megabyte:0}, of it pages {Pages():0}, " +
            $"managed {GC.GetGCMemoryInfo().TotalCommittedBytes / Megabyte:0}");
    }
}
