/*
 * Times whole frames of the game without drawing, in two independent cases that both print through
 * Measure.Print. The first fills a bare start scene with particles, the second puts workers with
 * effects on the camp's lawn through a TestPlayer.
 */
using System.Numerics;
using OrvoFramework.Game;
using Resource;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench.Framework;

/// <summary>Whole frames without a device.</summary>
internal static class AnimationBench
{
    private const int Crowd = 20;

    public static void Run()
    {
        MeasureParticles();
        MeasureCrowd();
    }

    private static void MeasureParticles()
    {
        Host.Start(new HostSetup());
        StartScene.Open();
        Measure.Print("an empty frame", 0.01, 10_000, Step);
        // A single white pixel made in memory, so this case needs no picture from the game's
        // resources.
        var page = new TexturePage("white", 1, 1, static () => [255, 255, 255, 255]);
        var whole = new Rect(0, 0, 1, 1);
        var dot = new Sprite("dot", page) { Size = Vector2.One, Content = whole, Uv = whole };
        for (var i = 0; i < 10; i++)
            new SceneObject("Effect").Add(new Particles
            {
                Sprites = [dot],
                Loop = true,
                Rate = 100,
                Life = 1,
                Speed = new Spread(60, 140),
                Gravity = 100,
                Turn = new Spread(-90, 90),
            });
        Measure.Print("1,000 particles", 0.3, 5_000, Step);
    }

    /// <summary>On an empty lawn of the camp, each worker with an effect about it.</summary>
    private static void MeasureCrowd()
    {
        AssetUri[] effects =
        [
            ResDefine.SfxCommon.EffCommonHighlevel, ResDefine.SfxWorld.EffHouseSmoke, ResDefine.SfxWorld.EffLifePower,
            ResDefine.SfxWorld.EffMiwu,
        ];
        using var player = new TestPlayer(isDevelopment: false);
        // The player must exist first, as the lawn is looked up in its game.
        var middle = Stage.Lawn(player);
        for (var i = 0; i < Crowd; i++)
        {
            // The ids differ for all 20 workers, since i % 8 and i % 5 repeat together only after
            // 40: i = 9 gives 1011 + 10 + 4 = 1025. The places fill a grid of 4 by 5 about the
            // middle, from (-2, -2) to (1, 2).
            var worker = Stage.Hatch(1011 + i % 8 * 10 + i % 5, middle + new Vector2Int(i % 4 - 2, i / 4 - 2));
            // The four effects take turns, so each goes to five workers.
            SfxManager.PlayParticleSfx(worker.GetTransform(), effects[i % effects.Length], true);
        }

        Measure.Print($"{Crowd} workers, {Crowd} effects", 0.3, 5_000, Step);
    }

    private static void Step() => Host.Step(Hands.FrameTime);
}
