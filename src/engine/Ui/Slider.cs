namespace Tolvan.Engine;

/// <summary>
/// Shows a value from 0 to 1: the bar takes that share of its parent's width, the handle sits at its end.
/// </summary>
public sealed class Slider : Component
{
    private float _value;

    /// <summary>Clamped; a quotient by zero counts as 0.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = value > 0 ? Math.Min(value, 1) : 0;
            Show();
        }
    }

    /// <summary>An image with a filling is filled instead of stretched.</summary>
    public RectPlacement? Bar { get; set; }

    public RectPlacement? Handle { get; set; }

    protected override void OnCreate() => Show();

    private void Show()
    {
        if (Bar?.Object.Get<Image>() is { Filling: not Filling.None } image)
            image.FillAmount = _value;
        else
            Span(Bar, 0, _value);
        Span(Handle, _value, _value);
    }

    private static void Span(RectPlacement? rect, float from, float to)
    {
        if (rect is null)
            return;
        rect.AnchorMin = rect.AnchorMin with { X = from };
        rect.AnchorMax = rect.AnchorMax with { X = to };
    }
}
