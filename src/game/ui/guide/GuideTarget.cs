using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI.Guide;

/// <summary>Where on the screen a widget is that the tutorial points at, and whether a finger can get at it.</summary>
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

    /// <summary>On the screen at that point, and under no other window than the pointer's own.</summary>
    public static bool IsInReach(SceneObject target, Vector2 point, SceneObject pointer)
    {
        var canvas = Configure.CanvasRoot;
        if (!canvas.Rect!.Bounds.Contains(point))
            return false;
        var pixel = UIHelper.WorldPosToScreenPos(canvas.LocalToWorld(new Vector3(point, 0)));
        return FindWindow(Host.Input.Hit(pixel)) is not { Object.IsDoomed: false } cover
            || cover.Object == pointer
            || cover.SortingOrder <= (FindWindow(target)?.SortingOrder ?? UIManager.WorldOrder);
    }

    /// <summary>Windows stand in their layer, in "UI", on the root canvas. None for what hangs on the map.</summary>
    private static Canvas? FindWindow(SceneObject? widget)
    {
        for (; widget is not null; widget = widget.Parent)
            if (widget.Parent?.Parent?.Parent == Configure.CanvasRoot)
                return widget.Get<Canvas>();
        return null;
    }
}
