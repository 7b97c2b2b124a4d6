/*
 * Gives animation code one way to read, blend and write different properties of a scene object,
 * with a Vector4 as the common form. Callers take one of the shared static instances, Read a start
 * value, Blend it towards a goal and Write the result back. The instances hold no state of their
 * own, so one can serve many objects at once. Components that a property doesn't need are 0 on
 * reading and ignored on writing.
 */
namespace Tolvan.Engine;

/// <summary>
/// One thing about a scene object that can change over time. Tweens, motions, clips and skeletons all read, blend
/// and write through channels.
/// </summary>
public abstract class Channel
{
    public static readonly Channel Position = new PositionChannel();

    /// <summary>The position, of a widget as seen from its anchors.</summary>
    public static readonly Channel Place = new PlaceChannel();

    public static readonly Channel WorldPosition = new WorldPositionChannel();
    public static readonly Channel Scale = new ScaleChannel();
    public static readonly Channel Angle = new AngleChannel();
    public static readonly Channel Size = new SizeChannel();
    public static readonly Channel Alpha = new AlphaChannel();

    public abstract Vector4 Read(SceneObject item);

    public abstract void Write(SceneObject item, Vector4 value);

    /// <summary>
    /// A straight line for each component; t isn't clamped, so values outside 0..1 overshoot.
    /// </summary>
    public virtual Vector4 Blend(Vector4 from, Vector4 to, float t) => from + (to - from) * t;

    private sealed class PositionChannel : Channel
    {
        public override Vector4 Read(SceneObject item) => new(item.LocalPosition, 0);

        public override void Write(SceneObject item, Vector4 value) => item.LocalPosition = value.AsVector3();
    }

    private sealed class PlaceChannel : Channel
    {
        /// <summary>
        /// A widget's third component is its depth, and Write must use the same order.
        /// </summary>
        public override Vector4 Read(SceneObject item) =>
            item.Rect is { } rect ? new Vector4(rect.AnchoredPosition, item.Depth, 0) : Position.Read(item);

        public override void Write(SceneObject item, Vector4 value)
        {
            if (item.Rect is { } rect)
                (rect.AnchoredPosition, item.Depth) = (new Vector2(value.X, value.Y), value.Z);
            else
                Position.Write(item, value);
        }
    }

    private sealed class WorldPositionChannel : Channel
    {
        public override Vector4 Read(SceneObject item) => new(item.Position, 0);

        public override void Write(SceneObject item, Vector4 value) => item.Position = value.AsVector3();
    }

    private sealed class ScaleChannel : Channel
    {
        public override Vector4 Read(SceneObject item) => new(item.LocalScale, 0);

        public override void Write(SceneObject item, Vector4 value) => item.LocalScale = value.AsVector3();
    }

    /// <summary>Turns the shorter way, as the straight line between two directions does.</summary>
    private sealed class AngleChannel : Channel
    {
        public override Vector4 Read(SceneObject item) => new(item.LocalAngle, 0, 0, 0);

        public override void Write(SceneObject item, Vector4 value) => item.LocalAngle = value.X;

        public override Vector4 Blend(Vector4 from, Vector4 to, float t)
        {
            // Ends on the exact goal: from 350 to 10 the sum below would come to 370. It also
            // stops overshooting.
            if (t >= 1)
                return to;
            // The remainder brings the difference into -180..180, and the factor halves it and
            // turns it into radians. From 350 to 10 it is 20 degrees, so half is 10.
            var half = MathF.IEEERemainder(to.X - from.X, 360) * (MathF.PI / 360);
            // The angle of a point on the line between two directions that lie half the difference
            // apart. Halving keeps them within 90 degrees, so the line misses the origin even for
            // a half turn. At t = 0.5 the example gives 5 degrees, doubled below to 10: the result
            // is 360.
            var turned = MathF.Atan2(t * MathF.Sin(half), 1 - t + t * MathF.Cos(half));
            return new Vector4(from.X + turned * (360 / MathF.PI), 0, 0, 0);
        }
    }

    private sealed class SizeChannel : Channel
    {
        public override Vector4 Read(SceneObject item) => new(item.AddRect().SizeDelta, 0, 0);

        public override void Write(SceneObject item, Vector4 value) =>
            item.AddRect().SizeDelta = new Vector2(value.X, value.Y);
    }

    /// <summary>Of the object's group, else of its own picture.</summary>
    private sealed class AlphaChannel : Channel
    {
        public override Vector4 Read(SceneObject item)
        {
            // A group comes first even when its alpha is 0, since only null moves on to the
            // picture.
            if ((item.Get<CanvasGroup>()?.Alpha ?? item.Get<Drawable>()?.Color.A) is { } alpha)
                return new Vector4(alpha, 0, 0, 0);
            // An object that no longer exists gets the fallback without a message.
            if (item.Exists())
                Log.Error($"{item.Path} can't fade: it has neither a picture nor a canvas group.");
            // An alpha of 1, so the caller can go on as if it were opaque.
            return Vector4.UnitX;
        }

        public override void Write(SceneObject item, Vector4 value)
        {
            // The same order as in Read, so that a fade changes the value it started from. With
            // neither, nothing is written.
            if (item.Get<CanvasGroup>() is { } group)
                group.Alpha = value.X;
            else if (item.Get<Drawable>() is { } drawable)
                drawable.Color = drawable.Color.WithAlpha(value.X);
        }
    }
}
