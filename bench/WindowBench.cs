/*
 * Run starts this program again for each name in Windows, passing Argument and the name, and waits
 * for each child before it starts the next. Play measures one name: it builds the camp, lets it
 * run, then has OpenAndClose open and close the window six times. The first time is held against
 * FirstLimit, the median of the other five against LaterLimit.
 */
using System.Diagnostics;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.DailyReward;
using OrvoGame.UI.Home.DailyTask;
using OrvoGame.UI.Home.Mail;
using OrvoGame.UI.Pass;
using OrvoGame.UI.Shop;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>
/// The slowest frame while a window opens over the full camp. Each window gets a process of its own, so that its first
/// time pays for all the code and pictures that no other window has used yet.
/// </summary>
internal static class WindowBench
{
    public const string Argument = "--window";

    private const int FirstLimit = 50;
    private const int LaterLimit = 16;
    private const int Frames = 30;

    /// <summary>Real seconds in the camp before the window opens.</summary>
    private const int FirstLook = 4;

    /// <summary>
    /// A name serves both as the command-line argument and as the label of its result, and the
    /// dictionary's order is the order of the measurements.
    /// </summary>
    private static readonly OrderedDictionary<string, Action> Windows = new()
    {
        ["shop"] = static () => UIManager.OpenUI<ShopUI>("entrance"),
        ["daily tasks"] = static () => UIManager.OpenUI<DailyTaskUI>(),
        ["sign-in"] = static () => UIQueueHelper.Enqueue<DailyRewardUI>(),
        ["book"] = static () => UIManager.OpenUI<BookUI>(),
        ["almanac"] = static () => HomeManager.ChainSys.OpenUI(),
        ["settings"] = static () => UIQueueHelper.Enqueue<SettingUI>(),
        ["mail"] = static () => UIQueueHelper.Enqueue<MailUI>(),
        ["pass"] = static () => UIManager.OpenUI<PassUI>(),
        ["gem store"] = static () => MiscHelper.OpenIapUi("bench"),
    };

    public static void Run()
    {
        foreach (var name in Windows.Keys)
        {
            using var child = Process.Start(Environment.ProcessPath!, [Argument, name]);
            child.WaitForExit();
        }
    }

    public static int Play(string name)
    {
        using var player = new TestPlayer(72, 128, Offscreen.Device, isDevelopment: false, isOnline: true);
        FullCamp.Build(player);
        for (var look = Stopwatch.StartNew(); look.Elapsed.TotalSeconds < FirstLook; Thread.Sleep(10))
            player.Step();
        var times = Enumerable.Range(0, 6).Select(_ => OpenAndClose(player, Windows[name])).ToList();
        // The median shrugs off a stray slow run: later times of 9, 30, 10, 14 and 11 sort to 9,
        // 10, 11, 14, 30, and element 2 is 11.
        var (first, later) = (times[0], times.Skip(1).Order().ElementAt(2));
        Console.WriteLine(
            $"{name,-24} {first,8:0.0} ms of {FirstLimit}, later {later:0.0} of {LaterLimit} " +
            (first <= FirstLimit && later <= LaterLimit ? "ok" : "TOO SLOW"));
        return 0;
    }

    private static double OpenAndClose(TestPlayer player, Action open)
    {
        // The clock starts before the window is opened, so the first frame also bears the cost of
        // that call; the loop restarts it for each later frame.
        var (start, worst) = (Stopwatch.GetTimestamp(), 0.0);
        open();
        for (var frame = 0; frame < Frames; frame++, start = Stopwatch.GetTimestamp())
        {
            player.Step();
            worst = Math.Max(worst, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        // Closing doubles as a check, for a window that never opened would otherwise pass as a
        // very fast one.
        if (!BackKey.CheckAndCloseUi())
            throw new PlayException("No window has opened.");
        player.Wait(1);
        return worst;
    }
}
