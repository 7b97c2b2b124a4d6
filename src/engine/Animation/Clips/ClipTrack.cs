/*
 * Applies one curve to one value of a part's pose. Moves and angles add up while scale and alpha
 * multiply, so several tracks can work on one pose that starts from Pose.Rest; for visibility and
 * sprite the last track wins.
 */
namespace Tolvan.Engine;

/// <summary>What clips can change about a part.</summary>
[Flags]
internal enum ClipValue
{
    /// <summary>
    /// Single bits, so that ClipTarget.Show can test several in one mask.
    /// </summary>
    X = 1,
    Y = 2,
    Angle = 4,
    ScaleX = 8,
    ScaleY = 16,
    Alpha = 32,
    Shown = 64,
    Sprite = 128,
}

/// <param name="Sprites">The curve counts through them.</param>
internal sealed record ClipTrack(int Part, ClipValue Value, Curve Curve, Sprite?[] Sprites)
{
    public void AddTo(ref Pose pose, float time)
    {
        var value = Curve.At(time);
        switch (Value)
        {
            case ClipValue.X:
                pose.Offset.X += value;
                break;
            case ClipValue.Y:
                pose.Offset.Y += value;
                break;
            case ClipValue.Angle:
                pose.Angle += value;
                break;
            case ClipValue.ScaleX:
                pose.Scale.X *= value;
                break;
            case ClipValue.ScaleY:
                pose.Scale.Y *= value;
                break;
            case ClipValue.Alpha:
                pose.Alpha *= value;
                break;
            case ClipValue.Shown:
                pose.IsShown = value > 0;
                break;
            case ClipValue.Sprite:
                // Sprite curves hold, so the value is a whole index and the cast loses nothing.
                pose.Sprite = Sprites[(int)value];
                break;
        }
    }
}
