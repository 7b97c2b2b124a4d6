/*
 * Builds the short sequences of scaling, moving and fading that NpcActorModule runs on figures and
 * their loads. Steps inside a parallel block run together, the others one after another, and a
 * callback comes last where there is one. CarryPop and Popup work in multiples of the given size,
 * so they end at that size.
 */
using OrvoFramework.Core.Motion;

namespace OrvoGame.World.Npc;

internal static class NpcMotions
{
    /// <summary>What was picked bounces into the hands.</summary>
    public static BaseMotion CarryPop(float size) => MotionHelper.Sequence()
        .SetScale(Vector2.Zero)
        .BeginParallel().Grow(0.15f, 1.15f * size).FadeIn(0.1f).EndParallel()
        .Grow(0.15f, 0.85f * size)
        .Grow(0.15f, 1.05f * size)
        .Grow(0.15f, size)
        .Flush();

    /// <summary>
    /// Takes 0.27 seconds in all: it swells while it hops up by 0.2, is squashed on landing, and
    /// settles at its size.
    /// </summary>
    public static BaseMotion Popup(float size, Action finished) => MotionHelper.Sequence()
        .SetScale(Vector2.Zero)
        .BeginParallel().Grow(0.05f, 0.8f * size).FadeIn(0.05f).EndParallel()
        .BeginParallel().Move(0.08f, new Vector3(0, 0.2f, 0), false).Grow(0.08f, 1.15f * size).EndParallel()
        .BeginParallel().Move(0.04f, Vector3.Zero, false).Grow(0.04f, 0.85f * size).EndParallel()
        .Grow(0.1f, size)
        .Callback(finished)
        .Flush();

    /// <summary>From a step away into the middle of a merge.</summary>
    public static BaseMotion Gather(Vector3 from, Vector2 center, Action finished)
    {
        // Keeps its own depth, so only X and Y run to the center.
        var to = new Vector3(center, from.Z);
        // Covers four fifths of the way in 0.25 seconds and the rest in 0.1: from X 0 to X 5 it is
        // at 4 when it starts to shrink to nothing.
        return MotionHelper.Sequence()
            .BeginParallel()
            .Move(0.25f, Vector3.Lerp(from, to, 0.8f), false).Grow(0.25f, 0.8f).Fade(0.25f, 1, 0.4f)
            .EndParallel()
            .BeginParallel().Move(0.1f, to, false).Grow(0.1f, 0).Fade(0.1f, 0.4f, 0).EndParallel()
            .Callback(finished)
            .Flush();
    }

    private static MotionContainer Grow(this MotionContainer motions, float time, float scale) =>
        motions.Scale(time, new Vector3(scale, scale, 1), false);
}
