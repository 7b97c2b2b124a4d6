namespace OrvoGame.UI;

/// <summary>Finds room on a screen that is partly covered.</summary>
internal static class FreePlace
{
    /// <summary>Between a cover and what makes way for it.</summary>
    private const float Gap = 0.05f;

    /// <summary>The nearest place in view where nothing covers the area; without one it only comes into view.</summary>
    public static Vector2 Nearest(Rect area, Rect view, List<Rect> covers)
    {
        var last = Vector2.Max(view.Max - area.Size, view.Min);
        var start = Vector2.Clamp(area.Min, view.Min, last);
        var columns = covers.SelectMany(cover => new[] { cover.X - area.Width - Gap, cover.Max.X + Gap });
        var rows = covers.SelectMany(cover => new[] { cover.Y - area.Height - Gap, cover.Max.Y + Gap }).ToList();
        return columns.Prepend(start.X)
            .SelectMany(x => rows.Prepend(start.Y).Select(y => new Vector2(x, y)))
            .Where(place => Vector2.Clamp(place, view.Min, last) == place && IsFree(place))
            .DefaultIfEmpty(start)
            .MinBy(place => Vector2.DistanceSquared(place, start));

        bool IsFree(Vector2 place) =>
            !covers.Exists(cover => cover.Overlaps(new Rect(place.X, place.Y, area.Width, area.Height)));
    }
}
