namespace OrvoGame.UI;

/// <summary>A bar whose fill is uncovered by a mask that grows.</summary>
public sealed class MaskedProgress : Component
{
    private float _progress = 1;

    public RectPlacement? MaskRect { get; set; }

    public float MaxWidth { get; set; } = 100;

    /// <summary>0..1, clamped.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value > 0 ? Math.Min(value, 1) : 0;
            MaskRect?.Size = MaskRect.Size with { X = MaxWidth * _progress };
        }
    }
}
