namespace Tolvan.Engine;

/// <summary>The way of an event from the object that was hit up to the nearest one that answers it.</summary>
internal static class PointerPath
{
    /// <summary>A switched-off handler still swallows the press, as a disabled button does.</summary>
    public static SceneObject? FindPressed(SceneObject? hit) =>
        FindUpward(hit, static component => component is IPointerDown or IPointerUp or IPointerClick);

    /// <summary>A switched-off list leaves the press to its buttons, and the drag to what lies around it.</summary>
    public static SceneObject? FindDragged(SceneObject? hit) =>
        FindUpward(hit, static component => component is { IsOn: true } and (IDragBegin or IDrag or IDragEnd));

    /// <summary>The wheel goes on through an overlay, to the map that it hangs on.</summary>
    public static SceneObject? FindTurned(SceneObject? hit) =>
        FindUpward(hit, null, static component => component is { IsOn: true } and IWheel);

    public static SceneObject? FindTurnedInMiddle() =>
        FindTurned(HitTest.Find(new Vector2(Host.Screen.Width, Host.Screen.Height) / 2));

    public static SceneObject? FindCancelled(SceneObject? hit) =>
        FindUpward(hit, static component => component is ICancel);

    public static SceneObject? FindHovered(SceneObject? hit) =>
        FindUpward(hit, static component => component is IPointerEnter or IPointerExit);

    /// <summary>Only what a press would reach. Of several parts that answer it, a light of its own decides.</summary>
    public static SceneObject? FindLit(SceneObject? hit)
    {
        var pressed = FindPressed(hit);
        if (pressed?.Get<MouseLight>() is { } light)
            return light.Lit;
        for (var i = 0; i < pressed?.Components.Count; i++)
            if (pressed.Components[i] is ILitByMouse { Lit: { } lit })
                return lit;
        return null;
    }

    /// <summary>Every handler of the kind on the object, in the order they were added.</summary>
    public static void Send<THandler, TEvent>(SceneObject? target, TEvent data, Action<THandler, TEvent> call)
        where THandler : class
    {
        if (!target.Exists())
            return;
        for (var i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is { IsOn: true } and THandler handler)
                Guard.Run((handler, data, call), static item => item.call(item.handler, item.data));
    }

    /// <summary>
    /// From a widget the way ends at its outermost canvas: an overlay never hands a press to the thing it hangs on.
    /// </summary>
    private static SceneObject? FindUpward(SceneObject? hit, Func<Component, bool> answers) =>
        FindUpward(hit, OutermostCanvas(hit), answers);

    private static SceneObject? FindUpward(SceneObject? hit, SceneObject? last, Func<Component, bool> answers)
    {
        for (var node = hit; node is not null; node = node == last ? null : node.Parent)
            for (var i = 0; i < node.Components.Count; i++)
                if (answers(node.Components[i]))
                    return node;
        return null;
    }

    private static SceneObject? OutermostCanvas(SceneObject? hit)
    {
        if (hit?.Get<Graphic>() is null)
            return null;
        SceneObject? last = null;
        for (var node = hit; node is not null; node = node.Parent)
            if (node.Get<Canvas>() is not null)
                last = node;
        return last;
    }
}
