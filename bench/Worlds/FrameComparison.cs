using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>
/// A typical frame of the game beside one of a bare MonoGame program that draws the same quads. A software driver's
/// threads make rounds differ by a third, so neither the best nor the mean of them tells much.
/// </summary>
internal static class FrameComparison
{
    /// <summary>Times what the bare program takes.</summary>
    private const double Limit = 1.2;

    private const int WarmUp = 5;
    private const int Rounds = 15;

    /// <param name="change">Comes before each frame of the game.</param>
    public static void Print(string name, Action<int> change)
    {
        var bare = new BareProgram(Offscreen.Graphics.Device, Host.Drawing);
        var rounds = Enumerable.Range(0, WarmUp + Rounds)
            .Select(_ => (Bare: FrameCost.Of(_ => bare.Draw()), Game: FrameCost.OfSteps(change))).Skip(WarmUp).ToList();
        var (bareTime, time) = (
            Median(rounds.Select(static round => round.Bare.Microseconds)),
            Median(rounds.Select(static round => round.Game.Microseconds)));
        Figures.Print(
            $"{name}, {bare.Count} quads", time / bareTime, Limit, "x bare",
            $"{time / 1000:0.000} ms, {rounds.Min(static round => round.Game.Bytes):0} B");
    }

    private static double Median(IEnumerable<double> rounds) => rounds.Order().ElementAt(Rounds / 2);
}
