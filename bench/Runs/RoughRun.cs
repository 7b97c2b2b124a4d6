using System.Security.Cryptography;
using System.Text;
using Tolvan.Play;
using Tolvan.Play.Rough;

namespace Tolvan.Bench.Runs;

/// <summary>
/// <c>rough [--frames 1000000] [--reloads 1] [--from FOLDER] [--life N]</c>: lives under rough hands, of each age in
/// turn: new games, and a regular player's after some days. The folder is a kept game or holds several, which are
/// played in place of the regular's. Listeners fail all the while, and each life must hold the same as in peace. It
/// stands alone, so one that fails can be repeated by its number.
/// </summary>
internal static class RoughRun
{
    private const int LifeFrames = 10_000;

    public static bool Run(Options options)
    {
        using var grown = new GrownGames(options.Seed);
        Age[] ages = [.. Age.New, .. options.Text("from") is { } folder ? KeptAges(folder) : grown.Ages];
        var lives = options.Text("life") is null
            ? Enumerable.Range(0, Math.Max(options.Number("frames", 1_000_000) / LifeFrames, 1))
            : [options.Number("life", 0)];
        var (coverage, ends, faults) = (new Coverage(), new StringBuilder(), 0);
        foreach (var number in lives)
        {
            var age = ages[number % ages.Length];
            var life = new RoughLife(age, options.Seed * 10_000 + number, LifeFrames)
            {
                Coverage = coverage, Reloads = options.Number("reloads", 1), IsSabotaged = true,
            };
            try
            {
                grown.Prepare(age);
                ends.Append(life.Live());
            }
            catch (Exception fault)
            {
                faults++;
                Console.WriteLine($"FAULT in {age.Name}; again with the same options and --life {number}");
                Console.WriteLine($"{(fault is PlayException ? fault.Message : fault)}\n");
            }
        }

        var digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{ends}")))[..12];
        Console.WriteLine(coverage);
        Console.WriteLine($"seed {options.Seed}: {faults} of {lives.Count()} lives had a fault; digest {digest}");
        return faults == 0;
    }

    private static IEnumerable<Age> KeptAges(string folder)
    {
        var games = Directory.GetDirectories(folder).Order().Prepend(folder).Where(KeptGame.IsIn).ToList();
        return games.Count > 0 ? games.Select(Age.Kept) : throw new ArgumentException($"No game is kept in {folder}.");
    }
}
