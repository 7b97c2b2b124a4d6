using System.Diagnostics;
using System.Numerics;
using Tolvan.Demo;
using Tolvan.Desktop;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>Frames of the whole demonstration scene, with a tiny picture.</summary>
internal static class DemoBench
{
    private const int Frames = 240;
    private const int Rounds = 4;

    public static void Run()
    {
        using var graphics = new Graphics(offscreen: true);
        using var device = new DrawDevice(graphics.Device);
        Console.WriteLine($"{"demonstration scene",-20}  ms/frame  bytes/frame");
        Host.Start(new HostSetup { DrawDevice = device, Window = new HeadlessWindow { Width = 72, Height = 128 } });
        StartScene.Open();
        var game = DemoGame.Open();
        Host.Step(1f / 60);
        Measure("at rest", _ => { });
        Measure("moving view", MoveView);
        _ = new Market(game);
        Measure("market open", _ => { });
    }

    private static void MoveView(int frame)
    {
        var (sin, cos) = MathF.SinCos(frame * MathF.Tau / Frames);
        Host.Camera!.Object.Parent!.LocalPosition += new Vector3(cos, sin, 0) * 0.08f;
    }

    private static void Measure(string name, Action<int> change)
    {
        var (time, bytes) = (double.MaxValue, long.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            var process = Process.GetCurrentProcess();
            var (started, allocated) = (process.TotalProcessorTime, GC.GetAllocatedBytesForCurrentThread());
            for (var i = 0; i < Frames; i++)
            {
                change(i);
                Host.Step(1f / 60);
            }

            bytes = Math.Min(bytes, (GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames);
            process.Refresh();
            time = Math.Min(time, (process.TotalProcessorTime - started).TotalMilliseconds / Frames);
        }

        Console.WriteLine($"{name,-20} {time,9:0.00} {bytes,12}");
    }
}
