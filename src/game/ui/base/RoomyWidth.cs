namespace OrvoGame.UI;

/// <summary>
/// On the parts of a page: another width while the canvas has room for two columns side by side. It follows the window.
/// </summary>
public sealed class RoomyWidth : Component
{
    private const float RoomyCanvas = 1400;

    /// <summary>In a wide window.</summary>
    public float Wide { get; set; }

    /// <summary>In any other. Unset, the width that the rectangle has at first.</summary>
    public float? Narrow { get; set; }

    protected override void OnCreate()
    {
        Narrow ??= Object.AddRect().SizeDelta.X;
        Host.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroy() => Host.Screen.Resized -= Fit;

    private void Fit()
    {
        var isRoomy = Host.RootCanvas?.Object.Rect!.Size.X >= RoomyCanvas;
        var rect = Object.AddRect();
        rect.SizeDelta = rect.SizeDelta with { X = isRoomy ? Wide : Narrow!.Value };
    }
}
