/*
 * Prints time and allocations per frame of the demonstration scene in three states, one after
 * another on the same host. Each state runs 4 rounds of FrameCost's 250 frames, folded into one
 * cost by Best.
 */
using Tolvan.Demo;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>Frames of the whole demonstration scene, with a tiny picture.</summary>
internal static class DemoBench
{
    private const int Rounds = 4;

    public static void Run()
    {
        Console.WriteLine($"{"demonstration scene",-20}  ms/frame  bytes/frame");
        Host.Start(new HostSetup { DrawDevice = Offscreen.Device, Window = new HeadlessWindow { Width = 72, Height = 128 } });
        StartScene.Open();
        var game = DemoGame.Open();
        // Takes the first frame after opening out of the measured rounds.
        Host.Step(1f / 60);
        Measure("at rest", _ => { });
        Measure("moving view", FrameCost.MoveView);
        // Comes last, since the market stays for whatever is measured after it.
        _ = new Market(game);
        Measure("market open", _ => { });
    }

    private static void Measure(string name, Action<int> change)
    {
        var cost = FrameCost.Unknown;
        for (var round = 0; round < Rounds; round++)
            cost = cost.Best(FrameCost.OfSteps(change));
        Console.WriteLine($"{name,-20} {cost.Microseconds / 1000,9:0.00} {cost.Bytes,12:0}");
    }
}
