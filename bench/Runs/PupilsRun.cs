using System.Diagnostics;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// <c>pupils [--goes 300]</c>: so many distracted newcomers go through the whole tutorial, the first with the given
/// seed, each further one with the next. A line for each that doesn't get to its end, and all about it when it is
/// the only one. Several processes share them.
/// </summary>
internal static class PupilsRun
{
    public const string Argument = "--pupils";

    private const int Class = 10;
    private const string Learnt = "learnt";
    private const string Fault = "FAULT";

    public static bool Run(Options options)
    {
        var (goes, watch, learnt) = (options.Number("goes", 300), Stopwatch.StartNew(), 0);
        Parallel.ForEach(
            Enumerable.Range(options.Seed, goes).Chunk(Class),
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount },
            seeds =>
            {
                if (!FreshProcess.Run([Argument, $"{seeds[0]}", $"{seeds.Length}"], Hear))
                    Console.WriteLine($"{Fault}: those from seed {seeds[0]} on broke off.");
            });
        Console.WriteLine($"{learnt} of {goes} pupils learnt it all; {watch.Elapsed.TotalSeconds:0} s.");
        return learnt == goes;

        void Hear(string line)
        {
            if (line == Learnt)
                Interlocked.Increment(ref learnt);
            else if (goes == 1 || line.StartsWith(Fault))
                Console.WriteLine(line);
        }
    }

    public static int Play(int first, int count)
    {
        for (var seed = first; seed < first + count; seed++)
            Console.WriteLine(Learn(seed));
        return 0;
    }

    private static string Learn(int seed)
    {
        using var player = new TestPlayer(isBeginner: true, isOnline: true, seed: seed);
        var pupil = new DistractedPupil(player, seed);
        try
        {
            pupil.Learn();
            return Learnt;
        }
        catch (Exception fault)
        {
            return $"{Fault} of one who {pupil.Bent}; again with pupils --goes 1 --seed {seed}. "
                + (fault is PlayException ? fault.Message : fault);
        }
    }
}
