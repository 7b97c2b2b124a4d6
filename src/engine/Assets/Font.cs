namespace Tolvan.Engine;

/// <summary>A text style: the typeface with fill, outline and drop, drawn at several sizes.</summary>
public sealed class Font(string name, FontCut[] cuts) : Asset(name)
{
    /// <summary>The readable name that templates use, like "title".</summary>
    public string Alias { get; init; } = "";

    /// <summary>By size, smallest first.</summary>
    public IReadOnlyList<FontCut> Cuts => cuts;

    /// <summary>
    /// The smallest cut that needs no enlarging, or the largest one. Measures are the same in all of them, so ask
    /// with the size in screen pixels for drawing and with any size for measuring.
    /// </summary>
    public FontCut CutFor(float size)
    {
        foreach (var cut in cuts)
            if (cut.Size >= size)
                return cut;
        return cuts[^1];
    }
}
