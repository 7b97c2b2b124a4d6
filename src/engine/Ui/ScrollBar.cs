namespace Tolvan.Engine;

/// <summary>Its handle takes a share of the bar, from the left.</summary>
public sealed class ScrollBar : Component
{
    private float _handleSize = 1;

    /// <summary>0..1, clamped.</summary>
    public float HandleSize
    {
        get => _handleSize;
        set
        {
            _handleSize = value > 0 ? Math.Min(value, 1) : 0;
            Show();
        }
    }

    public RectPlacement? Handle { get; set; }

    protected override void OnCreate() => Show();

    private void Show()
    {
        if (Handle is not null)
            Handle.AnchorMax = Handle.AnchorMax with { X = _handleSize };
    }
}
