namespace Tolvan.Engine;

/// <summary>
/// On the root canvas: keeps it over the camera's view, measured in units of the reference screen, which is always
/// wholly in view, with the origin at the centre.
/// </summary>
public sealed class CanvasScaler : Component
{
    private static readonly Vector2 Reference = new(720, 1280);

    /// <summary>Pixels of a canvas unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    public static CanvasScaler CreateRoot()
    {
        var canvas = new SceneObject("Canvas") { IsMovingFrame = true };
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
        var ratio = screen / Reference;
        ScaleFactor = Math.Min(ratio.X, ratio.Y);
        Object.AddRect().SizeDelta = screen / ScaleFactor;
        Follow();
    }
}
