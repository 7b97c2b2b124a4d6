using System.Diagnostics;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>The real program is waited for by its states: on a slow machine too, only a hang ends it.</summary>
internal static class Patience
{
    public static readonly TimeSpan Limit = TimeSpan.FromMinutes(2);

    public static void Until(Func<bool> condition, string what)
    {
        for (var time = Stopwatch.StartNew(); !condition(); Thread.Sleep(10))
            Demand(time.Elapsed < Limit, $"Not within {Limit.TotalSeconds} s: {what}");
    }

    public static void Demand(bool holds, string otherwise)
    {
        if (!holds)
            throw new PlayException(otherwise);
    }
}
