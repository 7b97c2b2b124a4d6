using OrvoFramework.Core.Motion;

namespace OrvoGame.UI;

/// <summary>The ways in which floating labels live and go.</summary>
internal static class LabelMotions
{
    public const float NewItemRise = 0.7f;
    public const float DriftRise = 0.65f;
    public const float CheerHeight = 1, CheerRise = 0.6f;
    public const float BonusSize = 1.6f;

    private static readonly Vector3 UpLeft = new(-1, 1, 0);

    public static MotionContainer Drift()
    {
        var path = MotionHelper.Sequence();
        foreach (var length in (ReadOnlySpan<float>)[0.2f, 0.16f, 0.14f, 0.12f, 0.1f, 0.09f])
            path.Move(0.2f, UpLeft * length, true);
        return Fading(1.1f).Motion(path.Move(0.1f, UpLeft * 0.04f, true).Flush()).Scale(0.8f, Size(1.5f), false);
    }

    public static MotionContainer Rise(float distance) => Fading(0.6f).Move(0.8f, Vector3.UnitY * distance, true);

    /// <summary>All that the number covers as it grows and drifts, but for the rise that all words share.</summary>
    public static Rect WayOfDrift(float top, Vector2 size)
    {
        var drift = 0.85f / SceneHelper.CanvasScale;
        return Rect.FromCorners(
            new Vector2(-size.X * 0.75f - drift, top - size.Y),
            new Vector2(size.X / 2, top * 1.5f + drift - DriftRise / SceneHelper.CanvasScale));
    }

    /// <summary>It rises from the next frame on: until then it may still be moved out of the way.</summary>
    public static MotionContainer NewItem() =>
        Fading(1.3f).BeginSequence().Wait(0).Move(1.5f, Vector3.UnitY * NewItemRise, true).EndSequence();

    public static MotionContainer Bonus() =>
        Pop(0).Scale(0.25f, Size(BonusSize), false).Scale(0.15f, Size(1), false).Scale(0.1f, Size(0), false).Destroy();

    /// <summary>The longer the combo, the larger the praise.</summary>
    public static float SizeOf(int combo) => 0.65f + 0.08f * Math.Min(combo, 5);

    public static MotionContainer Combo(int combo)
    {
        var motion = Pop(Host.Random.Range(-20, 21), SizeOf(combo));
        for (var step = 1; step <= 5; step++)
            motion.Move(step * 4 / 75f, Vector3.UnitY * (CheerRise / 5), true);
        return motion.Wait(0.1f).Scale(0.25f, Size(0), false).Destroy();
    }

    private static Vector3 Size(float factor) => new(new Vector2(factor * SceneHelper.CanvasScale), 1);

    private static MotionContainer Fading(float stay) =>
        MotionHelper.Parallel().BeginSequence().FadeIn(0.1f).Wait(stay).FadeOut(0.1f).Destroy().EndSequence();

    private static MotionContainer Pop(float angle, float size = 1.5f) => MotionHelper.Sequence()
        .SetRotation(angle)
        .SetScale(Vector2.Zero)
        .BeginParallel().Move(0.25f, Vector3.UnitY * CheerHeight, true).Scale(0.25f, Size(size), false).EndParallel();
}
