namespace OrvoFramework.Game;

/// <summary>A click takes effect after its feedback. Another finger or the back key may be quicker.</summary>
internal static class LateClick
{
    /// <summary>Not when the widget has gone by then, or another window has come to lie over it.</summary>
    public static void Deliver(SceneObject widget, Action call)
    {
        var before = FindCover(widget);
        Tween.After(EventSystemClickAnim.ClickDelay, () =>
        {
            if (widget.Exists() && (FindCover(widget) is not { } cover || cover == before))
                call();
        });
    }

    private static BaseUI? FindCover(SceneObject widget)
    {
        if (widget.Rect is not { } rect || Host.Camera is not { } camera)
            return null;
        var middle = camera.WorldToScreen(widget.LocalToWorld(new Vector3(rect.Bounds.Center, 0)));
        var screen = new Vector2(Host.Screen.Width, Host.Screen.Height);
        var onScreen = Vector2.Clamp(middle.AsVector2(), Vector2.One, screen - Vector2.One);
        var window = UIManager.FindOwner(Host.Input.Hit(onScreen));
        return window == UIManager.FindOwner(widget) ? null : window;
    }
}
