namespace OrvoGame.UI.Guide;

/// <summary>Where on the screen a widget is that the tutorial points at.</summary>
internal static class GuideTarget
{
    private static readonly Vector2 SmallestSize = new(48);

    /// <summary>In canvas units about the middle of the screen, also for a widget that hangs on the map.</summary>
    public static Rect GetArea(SceneObject target)
    {
        var (canvas, bounds) = (Configure.CanvasRoot, target.Rect?.Bounds ?? default);
        var center = canvas.WorldToLocal(target.LocalToWorld(new Vector3(bounds.Center, 0)));
        var size = Vector2.Abs(canvas.VectorToLocal(bounds.Size * target.WorldScale));
        return Around(new Vector2(center.X, center.Y), Vector2.Max(size, SmallestSize));
    }

    public static Rect Around(Vector2 center, Vector2 size) => Rect.FromCorners(center - size / 2, center + size / 2);
}
