namespace OrvoGame.UI;

/// <summary>
/// The dark behind a window. It comes and goes softly, and of several only the topmost is dark: however many follow or
/// cover each other, what lies behind them stays as light as behind one. A dialog's paper fades out below another's.
/// </summary>
public sealed class Shade : Component, IFrameHook
{
    private const float FadeTime = 0.15f;

    private static readonly List<Shade> Shades = [];

    private Image _image = null!;
    private Scene? _scene;
    private float _darkness;

    /// <summary>From 0 to 1.</summary>
    private float _level;

    /// <summary>Null where the window isn't a dialog.</summary>
    private SceneObject? _paper;
    private float _paperLevel = 1;

    private int Order => Object.Parent?.Get<Canvas>()?.SortingOrder ?? 0;

    void IFrameHook.OnFrame()
    {
        var top = FindTop();
        var goal = top == this ? 1 : 0;
        if (_level != goal)
            Show(Approach(_level, goal));
        var paperGoal = top == this || top?._paper is null ? 1 : 0;
        if (_paper is null || _paperLevel == paperGoal || !Shades.Contains(this))
            return;
        _paperLevel = Approach(_paperLevel, paperGoal);
        _paper.GetOrAdd<CanvasGroup>().Alpha = _paperLevel;
    }

    /// <summary>Its window has begun to close.</summary>
    public void Leave() => Shades.Remove(this);

    protected override void OnCreate()
    {
        _image = Object.Get<Image>()!;
        _darkness = _image.Color.A;
    }

    protected override void OnEnable()
    {
        // A game that ended in this process took its windows with it unseen.
        Shades.RemoveAll(static shade => shade._scene != Host.Scene);
        _scene = Host.Scene;
        Shades.Add(this);
        _paper = Object.Parent?.Find("Dialog");
        Show(0);
    }

    /// <summary>Gone at once, it leaves its dark to the next.</summary>
    protected override void OnDisable()
    {
        if (Shades.Remove(this) && FindTop() is { } next)
            next.Show(Math.Max(next._level, _level));
    }

    private static float Approach(float level, int goal)
    {
        var step = Host.Clock.Delta / FadeTime;
        return Math.Clamp(goal, level - step, level + step);
    }

    private static Shade? FindTop()
    {
        Shade? top = null;
        foreach (var shade in Shades)
            if (top is null || shade.Order >= top.Order)
                top = shade;
        return top;
    }

    /// <summary>Two whose levels add up to 1 let as much light through as one.</summary>
    private void Show(float level)
    {
        _level = level;
        _image.Color = _image.Color.WithAlpha(1 - MathF.Pow(1 - _darkness, level));
    }
}
