using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

/// <summary>As many pages as the pictures need, each of the width that they fill best.</summary>
internal sealed class PageSet(
    string name, int levels, PageFormat format = PageFormat.Exact, int mostWidth = Page.MostWidth)
{
    private const int WidthStep = 32;

    /// <summary>So many are letters, which fill any width.</summary>
    private const int Crowd = 400;

    /// <summary>Null for a picture that is larger than a page.</summary>
    public Spot?[] Place(IReadOnlyList<Bitmap> bitmaps)
    {
        var spots = new Spot?[bitmaps.Count];
        var rest = Enumerable.Range(0, bitmaps.Count)
            .OrderByDescending(i => (bitmaps[i].Height, bitmaps[i].Width)).ToList();
        for (var number = 0; rest.Count > 0; number++)
        {
            var best = Fill($"{name}/{number}", [.. rest.Select(i => bitmaps[i])]);
            foreach (var (i, spot) in rest.Zip(best))
                spots[i] = spot;
            if (rest.RemoveAll(i => spots[i] is not null) == 0)
                break;
        }
        return spots;
    }

    /// <summary>A page that others must follow stays nearly as wide as can be: more pages cost more calls.</summary>
    private Spot?[] Fill(string pageName, Bitmap[] bitmaps)
    {
        var tries = bitmaps.Length > Crowd ? 1 : mostWidth * 3 / 4 / WidthStep;
        return Enumerable.Range(0, tries).Select(step => mostWidth - step * WidthStep).Select(width =>
        {
            var page = new Page(pageName, levels, format, width);
            var spots = Array.ConvertAll(bitmaps, page.Place);
            return (Spots: spots, Rank: (!spots.Contains(null), page.Fullness), IsWide: width > mostWidth * 0.9);
        }).Where(trial => trial.IsWide || !trial.Spots.Contains(null)).MaxBy(trial => trial.Rank).Spots;
    }
}
