namespace Tolvan.Engine;

/// <summary>
/// How one part differs from the way it was made: moved, turned, scaled, faded, hidden, with another picture.
/// </summary>
internal struct Pose
{
    public Vector2 Offset;
    public float Angle;
    public Vector2 Scale;
    public float Alpha;
    public bool IsShown;
    public Sprite? Sprite;

    public static Pose Rest(bool isShown) => new() { Scale = Vector2.One, Alpha = 1, IsShown = isShown };

    public static Pose Blend(in Pose from, in Pose to, float t) => new()
    {
        Offset = Vector2.Lerp(from.Offset, to.Offset, t),
        Angle = from.Angle + (to.Angle - from.Angle) * t,
        Scale = Vector2.Lerp(from.Scale, to.Scale, t),
        Alpha = from.Alpha + (to.Alpha - from.Alpha) * t,
        IsShown = to.IsShown,
        Sprite = to.Sprite,
    };
}
