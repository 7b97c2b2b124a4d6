namespace Tolvan.Content.Pictures;

/// <summary>
/// Finds places on one page: each rectangle goes where it lies lowest on the skyline of those before it.
/// </summary>
internal sealed class PageRoom(int width, int height)
{
    private readonly List<(int X, int Y, int Width)> _skyline = [(0, 0, width)];

    public int UsedWidth { get; private set; }

    public int UsedHeight { get; private set; }

    public (int X, int Y)? Place(int w, int h)
    {
        var best = (Index: -1, Y: int.MaxValue, Width: int.MaxValue);
        for (var i = 0; i < _skyline.Count; i++)
            if (TopAt(i, w) is { } y && y + h <= height && (y, _skyline[i].Width).CompareTo((best.Y, best.Width)) < 0)
                best = (i, y, _skyline[i].Width);
        if (best.Index < 0)
            return null;
        var x = _skyline[best.Index].X;
        Cover(best.Index, x, best.Y + h, w);
        UsedWidth = Math.Max(UsedWidth, x + w);
        UsedHeight = Math.Max(UsedHeight, best.Y + h);
        return (x, best.Y);
    }

    /// <summary>The height at which a rectangle that begins with this step would rest.</summary>
    private int? TopAt(int index, int w)
    {
        if (_skyline[index].X + w > width)
            return null;
        var top = 0;
        for (var rest = w; rest > 0; rest -= _skyline[index++].Width)
            top = Math.Max(top, _skyline[index].Y);
        return top;
    }

    private void Cover(int index, int x, int y, int w)
    {
        _skyline.Insert(index, (x, y, w));
        while (index + 1 < _skyline.Count && _skyline[index + 1].X < x + w)
        {
            var next = _skyline[index + 1];
            var hidden = x + w - next.X;
            _skyline.RemoveAt(index + 1);
            if (hidden < next.Width)
                _skyline.Insert(index + 1, (next.X + hidden, next.Y, next.Width - hidden));
        }
    }
}
