using OrvoGame.Home;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>
/// Frames of the full camp in which much moves, beside a bare MonoGame program that draws the same quads. Rounds take
/// turns, and the quickest one counts: other programs may be busy.
/// </summary>
internal static class MotionBench
{
    private const int Rounds = 8;

    public static void Run()
    {
        using var player = WindowSize.MakeTinyPlayer();
        FullCamp.Build(player);
        player.Wait(10);
        Compare("still view", static _ => { });
        Compare("moving view", FrameCost.MoveView);

        HomeManager.ChainSys.OpenUI();
        player.Wait(1);
        Compare("still list", static _ => { });
        Compare("scrolling list", ScrollList);
    }

    /// <summary>Five rows or so down, and up again.</summary>
    private static void ScrollList(int frame) =>
        Host.Input.OnWheel(Hands.ScreenMiddle, frame / 125 == 0 ? -0.1f : 0.1f);

    private static void Compare(string name, Action<int> change)
    {
        var bare = new BareProgram(Offscreen.Graphics.Device, Host.Drawing);
        var (bareCost, cost) = (FrameCost.Unknown, FrameCost.Unknown);
        for (var round = 0; round < Rounds; round++)
        {
            bareCost = bareCost.Best(FrameCost.Of(_ => bare.Draw()));
            cost = cost.Best(FrameCost.OfSteps(change));
        }

        var ratio = cost.Microseconds / bareCost.Microseconds;
        Figures.Print(
            $"{name}, {bare.Count} quads", ratio, CampBench.FrameLimit, "x bare",
            $"{cost.Microseconds:0} us, {cost.Bytes:0} B");
    }
}
