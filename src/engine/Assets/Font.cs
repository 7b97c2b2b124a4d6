namespace Tolvan.Engine;

/// <summary>A text style: the typeface with fill, outline and shadow, drawn at one or more sizes.</summary>
public sealed class Font(string name, FontCut[] cuts) : Asset(name)
{
    /// <summary>By size, smallest first.</summary>
    public IReadOnlyList<FontCut> Cuts => cuts;

    /// <summary>The smallest cut that needs no enlarging, or the largest one.</summary>
    public FontCut CutFor(float size)
    {
        foreach (var cut in cuts)
            if (cut.Size >= size)
                return cut;
        return cuts[^1];
    }
}
