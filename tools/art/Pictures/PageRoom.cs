using SkiaSharp;

namespace Tolvan.Content.Pictures;

/// <summary>Finds places on one page: each rectangle goes into the topmost gap that holds it.</summary>
internal sealed class PageRoom(int width, int height)
{
    /// <summary>Each as large as it can be, so they overlap.</summary>
    private readonly List<SKRectI> _gaps = [SKRectI.Create(width, height)];

    private long _covered;

    public int UsedWidth { get; private set; }

    public int UsedHeight { get; private set; }

    /// <summary>The share of the used part that is covered.</summary>
    public double Fullness => _covered / Math.Max(1.0, UsedWidth * UsedHeight);

    public (int X, int Y)? Place(int w, int h)
    {
        var (y, x) = (height, width);
        foreach (var gap in _gaps)
            if (gap.Width >= w && gap.Height >= h && (gap.Top, gap.Left).CompareTo((y, x)) < 0)
                (y, x) = (gap.Top, gap.Left);
        if (y == height)
            return null;
        Cover(SKRectI.Create(x, y, w, h));
        _covered += w * h;
        UsedWidth = Math.Max(UsedWidth, x + w);
        UsedHeight = Math.Max(UsedHeight, y + h);
        return (x, y);
    }

    private void Cover(SKRectI taken)
    {
        var rests = _gaps.FindAll(taken.IntersectsWith).SelectMany(gap => (SKRectI[])
        [
            gap with { Right = taken.Left }, gap with { Left = taken.Right },
            gap with { Bottom = taken.Top }, gap with { Top = taken.Bottom },
        ]).Where(rest => rest is { Width: > 0, Height: > 0 }).OrderByDescending(rest => rest.Width * rest.Height);
        _gaps.RemoveAll(taken.IntersectsWith);
        foreach (var rest in rests)
            if (!_gaps.Exists(gap => gap.Contains(rest)))
                _gaps.Add(rest);
    }
}
