namespace Tolvan.Engine;

/// <summary>A text style: the typeface with fill, outline and drop, drawn at several sizes.</summary>
public sealed class Font(string name, FontCut[] cuts) : Asset(name)
{
    /// <summary>Letters painted larger than they are drawn stay crisp between the pixels, too.</summary>
    private const float Sharpness = 1.6f;

    /// <summary>The readable name that templates use, like "title".</summary>
    public string Alias { get; init; } = "";

    /// <summary>By size, smallest first.</summary>
    public IReadOnlyList<FontCut> Cuts => cuts;

    /// <summary>
    /// The cut to draw with at a size in screen pixels. All cuts measure the same, so for measuring any size will do.
    /// </summary>
    public FontCut CutFor(float size)
    {
        foreach (var cut in cuts)
            if (cut.Size >= size * Sharpness)
                return cut;
        return cuts[^1];
    }
}
