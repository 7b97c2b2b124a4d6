namespace OrvoGame;

/// <summary>
/// Lays out groups as words on a page: one after the other, each on one line if it fits, with room between the lines.
/// </summary>
internal sealed class PracticeRows(int width, Func<int, Vector2Int> sizeOf)
{
    private Vector2Int _next;
    private int _height = 1;

    public IEnumerable<(int ID, Vector2Int Tile)> Lay(IEnumerable<int[]> groups)
    {
        foreach (var group in groups)
        {
            if (_next.X + group.Sum(id => sizeOf(id).X) > width)
                BreakLine();
            foreach (var id in group)
            {
                var size = sizeOf(id);
                if (_next.X + size.X > width)
                    BreakLine();
                yield return (id, _next);
                _next += new Vector2Int(size.X, 0);
                _height = Math.Max(_height, size.Y);
            }

            _next += new Vector2Int(1, 0);
        }
    }

    private void BreakLine()
    {
        if (_next.X > 0)
            _next = new Vector2Int(0, _next.Y + _height + 1);
        _height = 1;
    }
}
