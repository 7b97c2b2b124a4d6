using System.Diagnostics;
using System.Numerics;
using Tolvan.Demo;
using Tolvan.Desktop;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>
/// What a frame of the demonstration scene costs, beside a bare MonoGame program that draws the same quads with one
/// SpriteBatch. The picture is tiny, so that drawing pixels in software doesn't hide the rest. Rounds take turns,
/// and the quickest one counts: other programs may be busy.
/// </summary>
internal static class FrameBench
{
    private const int Rounds = 8;
    private const int FramesOfRound = 250;

    private static SceneObject _camera = null!;
    private static SceneObject _list = null!;
    private static DemoCrowd _crowd = null!;

    public static void Run()
    {
        using var graphics = new Graphics(offscreen: true);
        using var device = new DrawDevice(graphics.Device);
        Open(device, side: 40);
        var bare = new BareProgram(graphics.Device, Host.Drawing);
        var results = Measure(
            ("bare SpriteBatch", _ => bare.Draw()),
            ("at rest", _ => { }),
            ("moving view", MoveView),
            ("scrolling list", ScrollList),
            ("everybody walks", _ => _crowd.Walk(1f / 60)));
        Open(device, side: 80);
        results = [.. results, .. Measure(("moving view, map four times as large", MoveView))];

        Console.WriteLine($"{bare.Count + " quads in view",-38}  us/frame  of bare  bytes/frame");
        foreach (var result in results)
            Console.WriteLine($"{result.Name,-38} {result.Time,9:0} {result.Time / results[0].Time,8:0.00} {result.Bytes,12:0}");
    }

    private static void Open(DrawDevice device, int side)
    {
        Host.Start(new HostSetup { DrawDevice = device, Window = new HeadlessWindow { Width = 72, Height = 128 } });
        StartScene.Open();
        var map = new DemoMap(side).AddSea();
        _camera = Host.Camera!.Object.Parent!;
        _camera.LocalPosition = new Vector3(map.Center, -200);
        Host.Camera.OrthographicSize = 6.4f / 0.25f;
        _list = DemoWindow.Open();
        _crowd = new DemoCrowd(map.Center);
        Host.Step(1f / 60);
    }

    private static void MoveView(int frame)
    {
        var (sin, cos) = MathF.SinCos(frame * MathF.Tau / FramesOfRound);
        _camera.LocalPosition += new Vector3(cos, sin, 0) * 0.08f;
    }

    private static void ScrollList(int frame) => _list.LocalPosition = new Vector3(0, 6 * frame, 0);

    private static Result[] Measure(params (string Name, Action<int> Change)[] cases)
    {
        var results = cases.Select(item => new Result(item.Name, double.MaxValue, double.MaxValue)).ToArray();
        for (var round = 0; round < Rounds; round++)
            for (var i = 0; i < cases.Length; i++)
                results[i] = results[i].Best(RunRound(cases[i].Change, isBare: cases[i].Name.StartsWith("bare")));
        return results;
    }

    private static (double Time, double Bytes) RunRound(Action<int> change, bool isBare)
    {
        var process = Process.GetCurrentProcess();
        var time = process.TotalProcessorTime;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < FramesOfRound; i++)
        {
            change(i);
            if (!isBare)
                Host.Step(1f / 60);
        }

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        process.Refresh();
        return ((process.TotalProcessorTime - time).TotalMicroseconds / FramesOfRound, (double)bytes / FramesOfRound);
    }

    private readonly record struct Result(string Name, double Time, double Bytes)
    {
        public Result Best((double Time, double Bytes) round) =>
            this with { Time = Math.Min(Time, round.Time), Bytes = Math.Min(Bytes, round.Bytes) };
    }
}
