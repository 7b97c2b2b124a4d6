using System.Diagnostics;
using System.Numerics;
using Tolvan.Demo;
using Tolvan.Desktop;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>
/// What a frame of the demonstration map costs, beside a bare MonoGame program that draws the same quads with one
/// SpriteBatch. The picture is tiny, so that drawing pixels in software doesn't hide the rest.
/// </summary>
internal static class FrameBench
{
    private const int Frames = 2000;

    public static int Run()
    {
        using var graphics = new Graphics(offscreen: true);
        using var device = new DrawDevice(graphics.Device);
        var results = new List<Result>();
        var camera = Open(device, side: 40);
        var bare = new BareProgram(graphics.Device, Host.Drawing);
        results.Add(Measure("bare SpriteBatch", _ => bare.Draw()));
        results.Add(Measure("at rest", _ => Host.Step(1f / 60)));
        results.Add(Measure("moving view", frame => MoveView(camera, frame)));
        camera = Open(null, side: 40);
        results.Add(Measure("no device: at rest", _ => Host.Step(1f / 60)));
        results.Add(Measure("no device: moving view", frame => MoveView(camera, frame)));
        camera = Open(device, side: 80);
        results.Add(Measure("moving view, map four times as large", frame => MoveView(camera, frame)));
        Console.WriteLine($"{bare.Count} quads in view{"",24} us/frame   of bare   bytes/frame");
        foreach (var result in results)
            Console.WriteLine($"{result.Name,-38} {result.Time,8:0}   {result.Time / results[0].Time,7:0.00}   {result.Bytes,11:0}");
        return 0;
    }

    private static SceneObject Open(IDrawDevice? device, int side)
    {
        Host.Start(new HostSetup { DrawDevice = device, Window = new HeadlessWindow { Width = 72, Height = 128 } });
        StartScene.Open();
        var map = new DemoMap(side);
        var camera = Host.Camera!.Object.Parent!;
        camera.LocalPosition = new Vector3(map.Center, -200);
        Host.Camera.OrthographicSize = 6.4f / 0.25f;
        Host.Step(1f / 60);
        return camera;
    }

    private static void MoveView(SceneObject camera, int frame)
    {
        var angle = frame * 0.02f;
        camera.LocalPosition += new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * 0.08f;
        Host.Step(1f / 60);
    }

    private static Result Measure(string name, Action<int> frame)
    {
        for (var i = 0; i < Frames / 4; i++)
            frame(i);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var process = Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        for (var i = 0; i < Frames; i++)
            frame(i);
        process.Refresh();
        var time = (process.TotalProcessorTime - before).TotalMicroseconds / Frames;
        return new Result(name, time, (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)Frames);
    }

    private readonly record struct Result(string Name, double Time, double Bytes);
}
