using System.Numerics;
using Tolvan.Demo;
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

    private static SceneObject _list = null!;
    private static DemoCrowd _crowd = null!;

    public static void Run()
    {
        Open(side: 40);
        var bare = new BareProgram(Offscreen.Graphics.Device, Host.Drawing);
        var results = Measure(
            ("bare SpriteBatch", () => FrameCost.Of(_ => bare.Draw())),
            ("at rest", () => FrameCost.OfSteps(_ => { })),
            ("moving view", () => FrameCost.OfSteps(FrameCost.MoveView)),
            ("scrolling list", () => FrameCost.OfSteps(ScrollList)),
            ("everybody walks", () => FrameCost.OfSteps(_ => _crowd.Walk(1f / 60))));
        Open(side: 80);
        results = [.. results, .. Measure(("moving view, map four times as large", () => FrameCost.OfSteps(FrameCost.MoveView)))];

        Console.WriteLine($"{bare.Count + " quads in view",-38}  us/frame  of bare  bytes/frame");
        foreach (var (name, cost) in results)
            Console.WriteLine($"{name,-38} {cost.Microseconds,9:0} {cost.Microseconds / results[0].Cost.Microseconds,8:0.00} {cost.Bytes,12:0}");
    }

    private static void Open(int side)
    {
        Host.Start(new HostSetup { DrawDevice = Offscreen.Device, Window = new HeadlessWindow { Width = 72, Height = 128 } });
        StartScene.Open();
        var map = new DemoMap(side).AddSea();
        Host.Camera!.Object.Parent!.LocalPosition = new Vector3(map.Center, -200);
        Host.Camera.OrthographicSize = 6.4f / 0.25f;
        _list = DemoWindow.Open();
        _crowd = new DemoCrowd(map.Center);
        Host.Step(1f / 60);
    }

    private static void ScrollList(int frame) => _list.LocalPosition = new Vector3(0, 6 * frame, 0);

    private static (string Name, FrameCost Cost)[] Measure(params (string Name, Func<FrameCost> RunRound)[] cases)
    {
        var results = cases.Select(item => (item.Name, Cost: FrameCost.Unknown)).ToArray();
        for (var round = 0; round < Rounds; round++)
            for (var i = 0; i < cases.Length; i++)
                results[i].Cost = results[i].Cost.Best(cases[i].RunRound());
        return results;
    }
}
