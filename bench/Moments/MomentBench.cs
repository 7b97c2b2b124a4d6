using System.Globalization;
using Tolvan.Desktop;

namespace Tolvan.Bench;

/// <summary>
/// The worst frames of moments, with a tiny picture. Each gets a process of its own, so that its first time pays for
/// the code and pictures that nothing else has used yet. A miss is tried again: other programs may be busy.
/// </summary>
internal static class MomentBench
{
    public const string Argument = "--moment";

    private const int Tries = 3;
    private const int LaterTimes = 3;

    private static readonly Moment[] OfPlay =
    [
        new MergeMoment(), new MistMoment(), new SaveMoment(), new StatusMoment(), new PanMoment(), new WorldMoment(),
        new WayMoment(),
    ];

    public static void RunPlay() => Array.ForEach(OfPlay, Measure);

    public static void RunWindows() => Array.ForEach(WindowMoment.All, Measure);

    public static int RunOne(string name)
    {
        Measure(Named(name));
        return Figures.Conclude();
    }

    /// <summary>In the fresh process: prints the worst frame of each time.</summary>
    public static int Play(string name, string folder)
    {
        var moment = Named(name);
        using var player = WindowSize.MakeTinyPlayer(moment.IsOnline, folder, StandIns.AsProgram);
        moment.Arrive(player);
        Moment.WorstFrame(player, moment.FirstLook);
        for (var time = 0; time <= LaterTimes; time++)
        {
            Console.WriteLine(moment.Play(player).ToString(CultureInfo.InvariantCulture));
            moment.Reset(player);
        }

        return 0;
    }

    private static Moment Named(string name) => OfPlay.Concat(WindowMoment.All).Single(moment => moment.Name == name);

    private static void Measure(Moment moment)
    {
        using var camp = new KeptCamp(moment.Build);
        var (first, later, tries) = (double.MaxValue, double.MaxValue, 0);
        for (; tries < Tries && (first > moment.FirstLimit || later > moment.LaterLimit); tries++)
        {
            var times = new List<double>();
            if (!FreshProcess.Run(
                    [Argument, moment.Name, camp.Folder],
                    line => times.Add(double.Parse(line, CultureInfo.InvariantCulture))))
            {
                Figures.Fail(moment.Name, "its process ended with an error");
                return;
            }

            first = Math.Min(first, times[0]);
            later = Math.Min(later, times.Skip(1).Order().ElementAt(LaterTimes / 2));
        }

        Figures.Print($"{moment.Name}, first", first, moment.FirstLimit, "ms", tries > 1 ? $"best of {tries}" : "");
        Figures.Print($"{moment.Name}, later", later, moment.LaterLimit, "ms");
    }
}
