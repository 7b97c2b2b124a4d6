namespace Tolvan.Engine;

/// <summary>The styles that controls have when none is given.</summary>
public sealed class GuiSkin
{
    private static readonly Color Dark = new(0.1f, 0.075f, 0.15f, 0.98f);
    private static readonly Color Raised = new(0.27f, 0.22f, 0.4f);

    public GuiStyle Label { get; set; } = new();

    public GuiStyle Button { get; set; } = new() { Fill = Raised, Alignment = Alignment.Center, Padding = new(3, 5) };

    public GuiStyle Toggle { get; set; } = new() { Fill = new Color(1, 1, 1, 0.05f), Padding = new Vector2(6, 4) };

    public GuiStyle TextField { get; set; } = new() { Fill = new Color(0, 0, 0, 0.6f), Padding = new Vector2(5, 5) };

    public GuiStyle Slider { get; set; } = new() { Fill = new Color(0, 0, 0, 0.6f), FixedHeight = 16 };

    public GuiStyle SliderThumb { get; set; } = new() { Fill = new Color(0.62f, 0.55f, 0.8f), FixedWidth = 12 };

    /// <summary>Around a group.</summary>
    public GuiStyle Box { get; set; } = new() { Fill = new Color(1, 1, 1, 0.06f) };

    public GuiStyle Window { get; set; } = new() { Fill = Dark, Alignment = Alignment.Top, Padding = new(5, 5) };

    /// <summary>Over what is pressed, selected or switched on.</summary>
    public Color Lit { get; set; } = new(0.55f, 0.38f, 0.95f, 0.55f);

    /// <summary>Over what the mouse points at.</summary>
    public Color Hover { get; set; } = new(1, 1, 1, 0.12f);

    /// <summary>Headings, and the marks of what is switched on or has the keys.</summary>
    public Color Accent { get; set; } = new(1, 0.78f, 0.36f);

    /// <summary>Behind a window's title: where it is dragged.</summary>
    public Color TitleBar { get; set; } = new(1, 1, 1, 0.08f);

    /// <summary>How wide the scroll bars at the side are.</summary>
    public float VerticalBar { get; set; } = 12;

    /// <summary>How high those below are.</summary>
    public float HorizontalBar { get; set; } = 12;
}
