/*
 * Divides an area into 12 by 20 cells, each the head of a linked list, newest first, through the
 * shared _entries. Clear has to run before anything else, since a fresh cell points at entry 0
 * instead of None. Add enters a quad in every cell its bounds touch, and FindTop searches the
 * cells under a new quad for the highest batch it overlaps.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <summary>Finds the highest of the quads that a new one covers.</summary>
internal sealed class QuadGrid
{
    private const int Columns = 12;
    private const int Rows = 20;
    private const int None = -1;

    private readonly Cell[] _cells = new Cell[Columns * Rows];
    private readonly List<Entry> _entries = [];
    private Vector2 _origin;
    private Vector2 _cellsPerUnit;

    public void Clear(Rect area)
    {
        _origin = area.Min;
        // The minimum of 0.001 keeps an area without width or height from dividing by zero.
        _cellsPerUnit = new Vector2(Columns, Rows) / Vector2.Max(area.Size, new Vector2(0.001f));
        Array.Fill(_cells, new Cell(None, None));
        _entries.Clear();
    }

    /// <summary>The batch of the highest quad that the corners touch, if it is above the lowest.</summary>
    public short FindTop(in QuadCorners quad, short lowest)
    {
        var top = lowest;
        var entries = CollectionsMarshal.AsSpan(_entries);
        var (left, right, bottom, firstAbove) = CellsOf(quad);
        // As top rises, cells whose Top doesn't exceed it are passed over without walking their
        // list.
        for (var row = bottom; row < firstAbove; row++)
            foreach (ref readonly var cell in _cells.AsSpan(row * Columns + left, right - left))
                for (var i = cell.Top > top ? cell.Last : None; i != None; i = entries[i].Next)
                    if (entries[i].Batch > top && entries[i].Quad.Overlaps(quad))
                        top = entries[i].Batch;
        return top;
    }

    public void Add(in QuadCorners quad, short batch)
    {
        var (left, right, bottom, firstAbove) = CellsOf(quad);
        for (var row = bottom; row < firstAbove; row++)
            foreach (ref var cell in _cells.AsSpan(row * Columns + left, right - left))
            {
                _entries.Add(new Entry(quad, batch, cell.Last));
                cell = new Cell(_entries.Count - 1, Math.Max(cell.Top, batch));
            }
    }

    private (int Left, int Right, int Bottom, int Above) CellsOf(in QuadCorners quad)
    {
        var min = (quad.Min - _origin) * _cellsPerUnit;
        var max = (quad.Max - _origin) * _cellsPerUnit;
        // Quads beyond the area land in the border cells, so they still find each other. Right and
        // Above are exclusive: in an area 1200 wide, x from 150 to 320 gives 1 and 4, hence
        // columns 1 to 3.
        var left = Math.Clamp((int)min.X, 0, Columns - 1);
        var bottom = Math.Clamp((int)min.Y, 0, Rows - 1);
        return (
            left, Math.Clamp((int)max.X, left, Columns - 1) + 1, bottom, Math.Clamp((int)max.Y, bottom, Rows - 1) + 1);
    }

    /// <param name="Last">The entry that came last.</param>
    /// <param name="Top">The highest batch in it.</param>
    private readonly record struct Cell(int Last, short Top);

    private readonly record struct Entry(QuadCorners Quad, short Batch, int Next);
}
