namespace Tolvan.Engine;

/// <summary>The styles that controls have when none is given.</summary>
public sealed class GuiSkin
{
    private static readonly Color Dark = new(0.09f, 0.1f, 0.13f, 0.92f);
    private static readonly Color Raised = new(0.25f, 0.29f, 0.38f);

    public GuiStyle Label { get; set; } = new();

    public GuiStyle Button { get; set; } = new() { Fill = Raised, Alignment = Alignment.Center, Padding = new Vector2(6, 5) };

    public GuiStyle Toggle { get; set; } = new() { Padding = new Vector2(4, 4) };

    public GuiStyle TextField { get; set; } = new() { Fill = new Color(0, 0, 0, 0.6f), Padding = new Vector2(5, 5) };

    public GuiStyle Slider { get; set; } = new() { Fill = new Color(0, 0, 0, 0.6f), FixedHeight = 16 };

    public GuiStyle SliderThumb { get; set; } = new() { Fill = new Color(0.55f, 0.63f, 0.8f), FixedWidth = 12 };

    /// <summary>Around a group.</summary>
    public GuiStyle Box { get; set; } = new() { Fill = new Color(1, 1, 1, 0.06f) };

    public GuiStyle Window { get; set; } = new() { Fill = Dark, Alignment = Alignment.Top, Padding = new Vector2(5, 5) };

    /// <summary>Over what is pressed, selected or switched on.</summary>
    public Color Lit { get; set; } = new(0.36f, 0.55f, 0.95f, 0.55f);

    /// <summary>How wide the scroll bars at the side are.</summary>
    public float VerticalBar { get; set; } = 12;

    /// <summary>How high those below are.</summary>
    public float HorizontalBar { get; set; } = 12;
}
