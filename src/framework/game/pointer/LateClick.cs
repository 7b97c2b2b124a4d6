namespace OrvoFramework.Game;

/// <summary>A click takes effect after its feedback. Another finger or the back key may be quicker.</summary>
internal sealed class LateClick
{
    private bool _isUnderWay;

    /// <summary>
    /// Not when the widget has gone by then, or another window has come to lie over it. Further clicks meanwhile are the
    /// same one: two thumbs click twice.
    /// </summary>
    public void Deliver(SceneObject widget, Action call)
    {
        if (_isUnderWay)
            return;
        _isUnderWay = true;
        var before = FindCover(widget);
        Tween.After(EventSystemClickAnim.ClickDelay, () =>
        {
            _isUnderWay = false;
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
