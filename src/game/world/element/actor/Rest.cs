/*
 * Builds motions for ElementActor, which plays them on the element's base and swaps in a changed
 * copy when the element shrinks. Targets are reckoned from the stored Position and Scale, not from
 * where the picture is, so a motion that cuts another short still aims at the right place.
 */
using OrvoFramework.Core.Motion;

namespace OrvoGame.World.Element;

/// <summary>The place and size of an element's picture when nothing happens, and the motions around them.</summary>
internal readonly record struct Rest(Vector3 Position, Vector3 Scale)
{
    /// <summary>
    /// Starts at no size and 0.1 below its place, waits 0.1 s, and is raised by the Slide in PopIn.
    /// </summary>
    public MotionContainer Appear() =>
        PopIn(Hidden().SetPosition(Position.AsVector2() - new Vector2(0, 0.1f)).Wait(0.1f));

    /// <summary>Full-grown from the start: it may go on into the next merge at once, and is to be seen before.</summary>
    public MotionContainer Popup(Action? finished) => PopIn(MotionHelper.Sequence().SetAlpha(0)).Callback(finished);

    public MotionContainer Quiver() => MotionHelper.Sequence()
        .Scale(0.1f, Scale * 1.15f, false)
        .Scale(0.13f, Scale * 0.96f, false)
        .Scale(0.17f, Scale * 1.02f, false)
        .Scale(0.17f, Scale, false);

    /// <summary>Squashed, then stretched.</summary>
    public MotionContainer Land() => MotionHelper.Sequence()
        .Scale(0.07f, Scale * new Vector3(1.1f, 0.86f, 1), false)
        .Scale(0.1f, Scale * new Vector3(0.97f, 1.05f, 1), false)
        .Scale(0.1f, Scale, false);

    /// <summary>Takes a breath and draws itself together.</summary>
    public MotionContainer Gather(float time) => MotionHelper.Parallel()
        .Move(time, Position, false)
        .BeginSequence().Scale(time * 0.35f, Scale * 1.12f, false).Scale(time * 0.55f, Scale * 0.65f, false)
        .EndSequence();

    public MotionContainer Shake()
    {
        ReadOnlySpan<(Vector2 Offset, float Size)> steps =
        [
            (Jolt(1, -1), 1.007778f), (Jolt(-1, 1), 1.022222f), (Jolt(-1, -1), 1.03f), (Jolt(1, 1), 1.022222f),
            (Vector2.Zero, 1.007778f), (new Vector2(0, -Host.Random.Range(0.02f, 0.03f)), 1), (Vector2.Zero, 1),
        ];
        // Seven steps of 0.015 s, about 0.1 s in all. Sizes are factors of the resting Scale, not
        // of the step before, and the last step restores both place and size.
        var motion = MotionHelper.Sequence();
        foreach (var (offset, size) in steps)
            motion.Motion(Slide(offset, 0.015f, size).Flush());
        return motion;
    }

    public MotionContainer Slide(Vector2 offset, float time, float size = 1) =>
        MotionHelper.Parallel().Move(time, Position + new Vector3(offset, 0), false).Scale(time, Scale * size, false);

    /// <summary>
    /// Out and back take 0.8 s, over and over until it is stopped. The way back needs no Scale,
    /// since Slide has already brought that to rest.
    /// </summary>
    public MotionContainer Sway(Vector2 offset) => MotionHelper.Sequence(isRepeat: true)
        .Motion(Slide(offset, 0.4f).Flush())
        .Move(0.4f, Position, false);

    private static Vector2 Jolt(int x, int y) =>
        new(x * Host.Random.Range(0.025f, 0.04f), y * Host.Random.Range(0.025f, 0.04f));

    private static MotionContainer Hidden() => MotionHelper.Sequence().SetScale(Vector2.Zero).SetAlpha(0);

    /// <summary>
    /// Grows to 1.1, dips to 0.8 and settles at 1, in 0.55 s. Callers set alpha to 0 first, for the
    /// fade to start from.
    /// </summary>
    private MotionContainer PopIn(MotionContainer motion) => motion
        .Motion(Slide(Vector2.Zero, 0.25f, 1.1f).FadeIn(0.25f).Flush())
        .Scale(0.15f, Scale * 0.8f, false)
        .Scale(0.15f, Scale, false);
}
