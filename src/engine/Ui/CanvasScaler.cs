namespace Tolvan.Engine;

/// <summary>
/// On the root canvas: keeps it over the camera's view, measured in units of the reference screen,
/// with the origin at the centre.
/// </summary>
public sealed class CanvasScaler : Component
{
    private Vector2 _reference = new(720, 1280);
    private float? _match;

    public Vector2 Reference
    {
        get => _reference;
        set
        {
            _reference = value;
            Fit();
        }
    }

    /// <summary>
    /// 0 keeps the reference width, 1 the height; unset, whichever leaves the whole reference screen in view.
    /// </summary>
    public float? Match
    {
        get => _match;
        set
        {
            _match = value;
            Fit();
        }
    }

    /// <summary>Pixels of a canvas unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    public static CanvasScaler Create(string name = "Canvas")
    {
        var canvas = new SceneObject(name) { IsMovingFrame = true };
        canvas.Add<Canvas>();
        canvas.Add<RayCaster>();
        return canvas.Add<CanvasScaler>();
    }

    /// <summary>To the camera; what hangs on the canvas comes along by itself.</summary>
    internal void Follow()
    {
        if (!Host.Camera.Exists())
            return;
        var scale = ScaleFactor / Host.Camera.PixelsPerUnit;
        Object.LocalScale = new Vector3(scale, scale, 1);
        Object.Position = Host.Camera.Object.Position;
    }

    protected override void OnCreate()
    {
        Host.RootCanvas = this;
        Host.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroy() => Host.Screen.Resized -= Fit;

    private void Fit()
    {
        if (Host.RootCanvas != this)
            return;
        var screen = new Vector2(Host.Screen.Width, Host.Screen.Height);
        var ratio = screen / _reference;
        var match = _match ?? (ratio.X <= ratio.Y ? 0 : 1);
        ScaleFactor = MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match);
        Object.AddRect().SizeDelta = screen / ScaleFactor;
        Follow();
    }
}
