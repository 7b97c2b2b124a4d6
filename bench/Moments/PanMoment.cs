/*
 * Wheels the view closer, drives the camera's parent to the four corners of the world in turn,
 * then wheels far out, and returns the worst frame of it all.
 */
using System.Numerics;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>Looks all over the camp: past all its corners, then at all of it from afar.</summary>
internal sealed class PanMoment() : Moment("pan across the camp")
{
    private const int FramesAcross = 120;

    public override double Play(TestPlayer player)
    {
        player.Wheel(Hands.ScreenMiddle, 6);
        var (right, bottom) = (Stage.World.Width - 1, Stage.World.Height - 1);
        // In this order the way goes along a diagonal, an edge and the other diagonal, so it
        // crosses the middle twice.
        Vector2Int[] corners = [Vector2Int.Zero, new(right, bottom), new(right, 0), new(0, bottom)];
        return Math.Max(
            corners.Max(corner => GoTo(player, Stage.World.GetTileWorldPosWithIndex(corner))),
            WorstFrame(player, 1, static () => Host.Input.OnWheel(Hands.ScreenMiddle, -80)));
    }

    private static double GoTo(TestPlayer player, Vector2 place)
    {
        var view = Host.Camera!.Object.Parent!;
        var step = (new Vector3(place, view.LocalPosition.Z) - view.LocalPosition) / FramesAcross;
        // A length of one FrameTime makes WorstFrame run a single frame, so the view moves one
        // step in each.
        return Enumerable.Range(0, FramesAcross)
            .Max(_ => WorstFrame(player, Hands.FrameTime, () => view.LocalPosition += step));
    }
}
