namespace Tolvan.Engine;

/// <summary>The soft light of what lies under the mouse, and of what did a moment ago.</summary>
internal sealed class MouseLights
{
    private const float FadeTime = 0.1f;

    private readonly List<SceneObject> _items = [];

    public void Tick(SceneObject? lit, float seconds)
    {
        if (lit is not null && !_items.Contains(lit))
            _items.Add(lit);
        for (var i = _items.Count - 1; i >= 0; i--)
            if (!Fade(_items[i], _items[i] == lit ? seconds : -seconds))
                _items.RemoveAt(i);
    }

    /// <summary>False once it is dark.</summary>
    private static bool Fade(SceneObject item, float seconds)
    {
        var scope = DrawScope.Of(item);
        var light = item.Exists() && item.IsActive ? Math.Clamp(scope.Light + seconds / FadeTime, 0, 1) : 0;
        if (light == scope.Light)
            return light > 0;
        scope.Light = light;
        Host.Drawing.NoteLight(item);
        return light > 0;
    }
}
