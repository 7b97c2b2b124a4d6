namespace OrvoGame.UI;

/// <summary>
/// On the parts of a page: another width or place while the canvas has room for two columns side by side. It follows
/// the window.
/// </summary>
public sealed class RoomyWidth : Component
{
    private const float RoomyCanvas = 1400;

    private float _narrow;
    private bool _isRoomy;

    /// <summary>The width in a wide window; 0 keeps it.</summary>
    public float Wide { get; set; }

    /// <summary>So far to the right in a wide window.</summary>
    public float Shift { get; set; }

    /// <summary>So far down.</summary>
    public float Drop { get; set; }

    protected override void OnCreate()
    {
        _narrow = Object.AddRect().SizeDelta.X;
        Host.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDestroy() => Host.Screen.Resized -= Fit;

    private void Fit()
    {
        var isRoomy = Host.RootCanvas?.Object.Rect!.Size.X >= RoomyCanvas;
        if (isRoomy == _isRoomy)
            return;
        _isRoomy = isRoomy;
        var rect = Object.AddRect();
        rect.AnchoredPosition += isRoomy ? new Vector2(Shift, -Drop) : new Vector2(-Shift, Drop);
        if (Wide > 0)
            rect.SizeDelta = rect.SizeDelta with { X = isRoomy ? Wide : _narrow };
    }
}
