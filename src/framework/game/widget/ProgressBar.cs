namespace OrvoFramework.Extend;

public class ProgressBar : Component
{
    private float _percent;

    public Image? BgImage { get; set; }

    /// <summary>An image with a filling.</summary>
    public Image? BarImage { get; set; }

    /// <summary>0..1, clamped; not kept without a bar.</summary>
    public float Percent
    {
        get => _percent;
        set
        {
            if (!BarImage.Exists())
                return;
            _percent = Math.Clamp(value, 0, 1);
            if (BarImage.Filling != Filling.None)
                BarImage.FillAmount = _percent;
        }
    }
}
