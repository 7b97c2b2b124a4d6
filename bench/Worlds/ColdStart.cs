/*
 * Print times a fresh process from outside, while Play is the work done inside one: it starts the
 * host and the game, then steps until the camp can be pressed and writes a line. The callback
 * stops the clock, so the end of the process isn't counted.
 */
using System.Diagnostics;
using OrvoGame;
using OrvoGame.World;
using Tolvan.Desktop;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>From the start of a new process to the first frame in which a press would reach the camp.</summary>
internal static class ColdStart
{
    public const string Argument = "--cold-start";

    private const int Limit = 2000;

    public static void Print(string name, string folder)
    {
        var time = Stopwatch.StartNew();
        if (FreshProcess.Run([Argument, folder], _ => time.Stop()))
            Figures.Print(name, time.ElapsedMilliseconds, Limit, "ms");
        else
            Figures.Fail(name, "the camp never took a press");
    }

    public static int Play(string folder)
    {
        StartProfile.Use(folder);
        var folders = new Folders(folder, Folders.FindData());
        StandIns.StartHost(new HostSetup
        {
            Clock = new SystemClock(), DrawDevice = Offscreen.Device, Folders = folders, Speakers = new Listener(),
        });
        StartScene.Open();
        new SceneObject("Main").Add<Main>();
        // Waits for a world to exist and for the middle of the screen to be free of anything with
        // a Rect, which would take the press instead. Quitting or passing 20 seconds ends in
        // failure.
        while (WorldManager.GetWorld() is null || Host.Input.Hit(Hands.ScreenMiddle)?.Rect is not null)
        {
            Host.Step();
            if (Host.HasQuit || Host.Clock.RealSeconds > 20)
                return 1;
        }

        Host.Step();
        Console.WriteLine("ready");
        return 0;
    }

    /// <summary>Takes what is to be heard at the pace of a device.</summary>
    private sealed class Listener : ISpeakers
    {
        public int Rate => 48000;

        public void Connect(SoundMixer mixer) => new Thread(() =>
        {
            // Taken as stereo, 512 samples at 48000 a second last 10.7 ms, close to the sleep
            // between two rounds.
            var heard = new float[2 * 512];
            for (; ; Thread.Sleep(10))
                mixer.Mix(heard);
        }) { IsBackground = true }.Start();
    }
}
