namespace Tolvan.Engine;

/// <summary>One direction of a scroll view: the ends of viewport and content in the viewport's space.</summary>
internal readonly record struct ScrollAxis(float ViewStart, float ViewEnd, float Start, float End)
{
    private const float RubberBand = 0.55f;

    /// <summary>How far the content can move.</summary>
    public float Slack => End - Start - (ViewEnd - ViewStart);

    /// <summary>0 shows the lower or left end, 1 the upper or right one; 1 when all is in view.</summary>
    public float Normalised => Slack < 0.01f ? 1 : (ViewStart - Start) / Slack;

    /// <summary>Content smaller than the viewport counts as grown to its size, away from its pivot.</summary>
    public static ScrollAxis Create(Rect view, Rect content, float pivot, int axis)
    {
        var (start, length) = (content.Min[axis], content.Size[axis]);
        var missing = view.Size[axis] - length;
        if (missing > 0)
        {
            start -= missing * pivot;
            length += missing;
        }

        return new ScrollAxis(view.Min[axis], view.Max[axis], start, start + length);
    }

    /// <summary>What brings the content back to the edge when it has moved by so much.</summary>
    public float Overshoot(float move = 0)
    {
        if (Start + move > ViewStart)
            return ViewStart - Start - move;
        return End + move < ViewEnd ? ViewEnd - End - move : 0;
    }

    /// <summary>Content pulled beyond an edge follows less and less.</summary>
    public float Stretch(float overshoot)
    {
        var length = ViewEnd - ViewStart;
        return (1 - 1 / (MathF.Abs(overshoot) * RubberBand / length + 1)) * length * MathF.Sign(overshoot);
    }
}
