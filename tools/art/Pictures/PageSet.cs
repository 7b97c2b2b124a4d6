namespace Tolvan.Content.Pictures;

/// <summary>As many pages as the pictures need.</summary>
internal sealed class PageSet(string name, int levels)
{
    private readonly List<Page> _pages = [];

    /// <summary>Null for a picture that is larger than a page.</summary>
    public Spot?[] Place(IReadOnlyList<Bitmap> bitmaps)
    {
        var spots = new Spot?[bitmaps.Count];
        foreach (var i in Enumerable.Range(0, bitmaps.Count)
                .OrderByDescending(i => (bitmaps[i].Height, bitmaps[i].Width)))
            spots[i] = Place(bitmaps[i]);
        return spots;
    }

    private Spot? Place(Bitmap bitmap)
    {
        foreach (var page in _pages)
            if (page.Place(bitmap) is { } spot)
                return spot;
        var next = new Page($"{name}/{_pages.Count}", levels);
        var first = next.Place(bitmap);
        if (first is not null)
            _pages.Add(next);
        return first;
    }
}
