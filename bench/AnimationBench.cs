/*
 * Times engine steps of a sixtieth of a second on a host that is given no draw device.
 * Measure.Print runs each case: an empty scene, ten particle effects, then walking workers after
 * Open has started host and scene again.
 */
using System.Numerics;
using Tolvan.Demo;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>Whole frames without a device, with nothing else in the scene.</summary>
internal static class AnimationBench
{
    public static void Run()
    {
        Open();
        Measure.Print("an empty frame", 0.01, 10_000, Step);
        // The effects level off at 10 * 100 a second * 1 second = 1,000 particles, after about 60
        // steps.
        for (var i = 0; i < 10; i++)
            new SceneObject("Effect").Add(new Particles
            {
                Sprites = [Pictures.Get("fx-spark")],
                Loop = true,
                Rate = 100,
                Life = 1,
                Speed = new Spread(60, 140),
                Gravity = 100,
                Turn = new Spread(-90, 90),
            });
        Measure.Print("1,000 particles", 0.3, 5_000, Step);

        Open();
        var crowd = new DemoCrowd(Vector2.Zero);
        Measure.Print("20 workers, 20 effects", 0.3, 5_000, () =>
        {
            crowd.Walk(1f / 60);
            Step();
        });
    }

    private static void Open()
    {
        Host.Start(new HostSetup());
        StartScene.Open();
    }

    private static void Step() => Host.Step(1f / 60);
}
