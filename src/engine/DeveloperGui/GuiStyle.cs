namespace Tolvan.Engine;

/// <summary>How one kind of control looks. Copies change single values by <c>with</c>.</summary>
public sealed record GuiStyle
{
    public float FontSize { get; init; } = 12;

    /// <summary>0: as the content needs.</summary>
    public float FixedWidth { get; init; }

    public float FixedHeight { get; init; }

    /// <summary>Kept also in a row that is too short.</summary>
    public float MinWidth { get; init; }

    public Color Color { get; init; } = Color.White;

    public Color Fill { get; init; } = Color.Clear;

    public Alignment Alignment { get; init; } = Alignment.Left;

    /// <summary>Around the content.</summary>
    public Vector2 Padding { get; init; } = new(4, 3);
}
