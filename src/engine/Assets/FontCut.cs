namespace Tolvan.Engine;

/// <summary>The glyphs of a font at one size; all measures are in units at that size.</summary>
public sealed class FontCut(float size, float ascent, float descent, float lineHeight, IReadOnlyDictionary<char, Glyph> glyphs)
{
    public float Size { get; } = size;

    /// <summary>From the baseline up.</summary>
    public float Ascent { get; } = ascent;

    /// <summary>From the baseline down, positive.</summary>
    public float Descent { get; } = descent;

    public float LineHeight { get; } = lineHeight;

    /// <summary>A character without a glyph shows as the box character, or not at all.</summary>
    public Glyph? Find(char character) =>
        glyphs.TryGetValue(character, out var glyph) || glyphs.TryGetValue('\u25a1', out glyph) ? glyph : null;
}

/// <param name="Advance">To the next pen position.</param>
/// <param name="Box">Where the picture lies, from the pen on the baseline, y up; outline and shadow included.</param>
/// <param name="Uv">Its place on the page, 0..1 with y down.</param>
public sealed record Glyph(TexturePage Page, float Advance, Rect Box, Rect Uv);
