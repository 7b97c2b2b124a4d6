namespace OrvoFramework.Extend;

/// <summary>Shows the frames of the last second.</summary>
public class Fps : Component, IFrameHook, IGuiHook
{
    private readonly FrameCounter _frames = new();
    private GuiStyle _style = null!;

    public bool Enable { get; set; } = true;

    /// <summary>From the left, in pixels.</summary>
    public float X { get; set; } = 5;

    /// <summary>From the top, in pixels.</summary>
    public float Y { get; set; } = 5;

    public Color TextColor { get; set; } = new(0, 1, 0);

    public void OnFrame() => _frames.Tick(Host.Clock.Delta);

    public void OnGui()
    {
        if (Enable)
            Host.Gui.LabelAt(new Rect(X, Y, 100, 40), $"Fps:{_frames.PerSecond}", _style);
    }

    /// <summary>A colour set later comes too late.</summary>
    protected override void OnCreate() => _style = new GuiStyle { FontSize = 40, Color = TextColor };
}
