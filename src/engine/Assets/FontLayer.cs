namespace Tolvan.Engine;

/// <summary>One coat of a text style: its drop, its outline, or the letters.</summary>
public sealed class FontLayer(IReadOnlyDictionary<char, Glyph> glyphs)
{
    private const char Box = '\u25a1';

    /// <summary>Moves the whole coat, in units at the size of its cut, y up.</summary>
    public Vector2 Offset { get; init; }

    public Color Color { get; init; } = Color.White;

    /// <summary>The letters take the colour of their label; drop and outline keep their own.</summary>
    public bool IsFace { get; init; }

    internal IReadOnlyDictionary<char, Glyph> Glyphs => glyphs;

    public Glyph? Find(char character) =>
        glyphs.TryGetValue(character, out var glyph) || glyphs.TryGetValue(Box, out glyph) ? glyph : null;

    /// <summary>The colour to draw with on a label of the given one, where white means the style's own.</summary>
    public Color Tint(Color label) =>
        (IsFace && label != Color.White.WithAlpha(label.A) ? label : Color).WithAlpha(Color.A * label.A);
}
