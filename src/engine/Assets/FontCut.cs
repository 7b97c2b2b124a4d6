namespace Tolvan.Engine;

/// <summary>The glyphs of a font at one size; all measures are in units at that size.</summary>
/// <param name="layers">Lowest first; the last one holds the letters themselves.</param>
/// <param name="kerning">By left and right character, at size 1.</param>
public sealed class FontCut(
    float size, float ascent, float descent, float lineHeight,
    FontLayer[] layers, IReadOnlyDictionary<(char Left, char Right), float>? kerning = null)
{
    private static readonly IReadOnlyDictionary<(char Left, char Right), float> NoKerning =
        new Dictionary<(char Left, char Right), float>();

    public float Size { get; } = size;

    /// <summary>From the baseline up.</summary>
    public float Ascent { get; } = ascent;

    /// <summary>From the baseline down, positive.</summary>
    public float Descent { get; } = descent;

    public float LineHeight { get; } = lineHeight;

    /// <summary>
    /// Draw each one for the whole text before the next, so that no outline covers a neighbouring letter.
    /// </summary>
    public IReadOnlyList<FontLayer> Layers => layers;

    /// <summary>The letter itself. A character without a glyph shows as the box character, or not at all.</summary>
    public Glyph? Find(char character) => layers[^1].Find(character);

    /// <summary>Added to the advance of the left character; mostly 0 or below.</summary>
    public float Kerning(char left, char right) => KerningPairs.GetValueOrDefault((left, right)) * Size;

    internal IReadOnlyDictionary<(char Left, char Right), float> KerningPairs { get; } = kerning ?? NoKerning;
}
