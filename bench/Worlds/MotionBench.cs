using OrvoGame.Home;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>Frames of the full camp and of a long list, at rest and in motion.</summary>
internal static class MotionBench
{
    public static void Run()
    {
        using var player = WindowSize.MakeTinyPlayer();
        FullCamp.Build(player);
        player.Wait(10);
        FrameComparison.Print("still view", static _ => { });
        FrameComparison.Print("moving view", FrameCost.MoveView);

        HomeManager.ChainSys.OpenUI();
        player.Wait(1);
        FrameComparison.Print("still list", static _ => { });
        FrameComparison.Print("scrolling list", ScrollList);
    }

    /// <summary>Five rows or so down, and up again.</summary>
    private static void ScrollList(int frame) =>
        Host.Input.OnWheel(Hands.ScreenMiddle, frame / 125 == 0 ? -0.1f : 0.1f);
}
