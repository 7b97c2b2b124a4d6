using System.Diagnostics;
using OrvoGame.Home;
using OrvoGame.Level;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>
/// The work behind the curtain with a full camp at home, each time with the frame that first draws the new place. Every
/// level is entered once, so that the worst time is that of a first visit in a young process.
/// </summary>
internal static class LevelBench
{
    public const double Limit = 150;

    public static void Run()
    {
        using var player = WindowSize.MakeTinyPlayer();
        FullCamp.Build(player);
        LevelManager.Info.LatestLevelIndex = LevelManager.LevelCount - 1;
        var times = new OrderedDictionary<string, List<double>>();
        for (var index = 0; index < LevelManager.LevelCount; index++)
        {
            var level = new LevelEntry(index);
            Time("camp to level map", static () =>
            {
                HomeManager.LeaveHome();
                LevelManager.EnterLevelMap();
            });
            Time("entering a level", level.Enter);
            Stage.BeginLevel(player);
            Time("level to level map", static () => LevelManager.LeaveLevel(true));
            Time("going on with a level", level.Enter);
            Stage.BeginLevel(player);
            Time("level to full camp", static () =>
            {
                LevelManager.LeaveLevel(false);
                HomeManager.EnterHome();
            });
        }

        foreach (var (name, list) in times)
            Figures.Print(
                $"{name}, worst", list.Max(), Limit, "ms",
                $"first {list[0]:0.0}, median {list.Order().ElementAt(list.Count / 2):0.0}");

        void Time(string name, Action change)
        {
            Offscreen.Graphics.Device.Finish();
            var start = Stopwatch.GetTimestamp();
            change();
            player.Step();
            times.TryAdd(name, []);
            times[name].Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            player.Wait(1);
        }
    }
}
