/*
 * Finds the one object under a screen position, be it a widget or a collider. The position becomes
 * a world point once, and both kinds are searched with it. Where both are hit, their drawing keys
 * decide.
 */
namespace Tolvan.Engine;

/// <summary>The drawing order read backwards: what lies on top is hit first.</summary>
internal static class HitTest
{
    /// <summary>Nothing lies in the bars beside the screen.</summary>
    public static SceneObject? Find(Vector2 position)
    {
        var screen = new Vector2(Host.Screen.Width, Host.Screen.Height);
        // Clamping alters only a position outside the screen, so the edges themselves still count
        // as inside.
        if (!Host.Camera.Exists() || Vector2.Clamp(position, Vector2.Zero, screen) != position)
            return null;
        var world = Host.Camera.ScreenToWorld(new Vector3(position, 0));
        var point = new Vector2(world.X, world.Y);
        var widget = FindWidget(point);
        var collider = Host.Colliders.Find(point);
        if (widget is null || collider is null)
            return widget?.Drawable.Object ?? collider?.Object;
        // Equal keys go to the widget.
        return widget.Key >= DrawOrder.KeyOf(0, collider.Object.WorldDepth) ? widget.Drawable.Object : collider.Object;
    }

    private static DrawItem? FindWidget(Vector2 point)
    {
        var items = Host.Drawing.Items;
        // An item whose canvas has no switched-on RayCaster lets the point through to what was
        // drawn before it.
        for (var i = items.Count - 1; i >= 0; i--)
            if (items[i] is { Drawable: Graphic { IsHitTarget: true }, Canvas: { } canvas } item
                && canvas.Object.Get<RayCaster>() is { IsOn: true } && item.Contains(point))
                return item;
        return null;
    }
}
