/*
 * Warms an action up for half a second, then times each run and hands the median to Figures.Print,
 * which remembers a miss for the exit code.
 */
using System.Diagnostics;

namespace Tolvan.Bench;

internal static class Measure
{
    /// <summary>Prints the median run beside its limit, and what a run allocates.</summary>
    public static void Print(string name, double limit, int runs, Action action)
    {
        for (var warmUp = Stopwatch.StartNew(); warmUp.ElapsedMilliseconds < 500;)
            action();
        var times = new double[runs];
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // A whole-number mean for this thread alone: under one byte a run shows as 0.
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / runs;
        Array.Sort(times);
        Figures.Print(name, times[runs / 2], limit, "ms", $"best {times[0]:0.0000}, {allocated} B");
    }
}
