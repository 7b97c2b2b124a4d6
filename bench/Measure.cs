/*
 * Warms an action up for half a second, times each run by itself and judges the median, so that a
 * few disturbed runs don't decide.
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
        // Read after the array of times is made, so that it isn't counted.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        allocated = (GC.GetAllocatedBytesForCurrentThread() - allocated) / runs;
        // Sorting puts the best run first and the median at runs / 2, for 100 runs the 51st
        // quickest.
        Array.Sort(times);
        var verdict = times[runs / 2] <= limit ? "ok" : "TOO SLOW";
        Console.WriteLine(
            $"{name,-24} {times[runs / 2],8:0.0000} ms of {limit} {verdict}, best {times[0]:0.0000}, {allocated} B");
    }
}
