namespace OrvoGame.UI;

/// <summary>
/// Finds room on a screen that is partly covered. In plain loops: queries over places take a frame's time to compile.
/// </summary>
internal static class FreePlace
{
    /// <summary>Between a cover and what makes way for it.</summary>
    private const float Gap = 0.05f;

    /// <summary>To the edge of the view.</summary>
    private const float Margin = 0.1f;

    /// <summary>The nearest place in view where nothing covers the area.</summary>
    /// <param name="nearest">Without one, the area only comes into view.</param>
    public static bool Find(Rect area, Rect view, List<Rect> covers, out Vector2 nearest)
    {
        var first = view.Min + new Vector2(Margin);
        var last = Vector2.Max(view.Max - area.Size - new Vector2(Margin), first);
        var start = Vector2.Clamp(area.Min, first, last);
        var (columns, rows) = (new float[covers.Count * 2 + 1], new float[covers.Count * 2 + 1]);
        (columns[0], rows[0]) = (start.X, start.Y);
        for (var i = 0; i < covers.Count; i++)
        {
            (columns[i * 2 + 1], columns[i * 2 + 2]) = (covers[i].X - area.Width - Gap, covers[i].Max.X + Gap);
            (rows[i * 2 + 1], rows[i * 2 + 2]) = (covers[i].Y - area.Height - Gap, covers[i].Max.Y + Gap);
        }

        (nearest, var least) = (start, float.PositiveInfinity);
        foreach (var x in columns)
            foreach (var y in rows)
            {
                var place = new Vector2(x, y);
                var distance = Vector2.DistanceSquared(place, start);
                if (distance < least && Vector2.Clamp(place, first, last) == place
                    && !IsCovered(new Rect(x, y, area.Width, area.Height), covers))
                    (nearest, least) = (place, distance);
            }

        return least < float.PositiveInfinity;
    }

    private static bool IsCovered(Rect area, List<Rect> covers)
    {
        foreach (var cover in covers)
            if (cover.Overlaps(area))
                return true;
        return false;
    }
}
