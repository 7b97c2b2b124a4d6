/*
 * Sorts draw items into square cells by the centre of their bounds, with a separate list for large
 * ones. Place must be called again when an item's bounds change, and Remove when it leaves. Each
 * item carries a GridSlot that tells its list and index, so moving or removing it needs no search.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <summary>Finds what lies in a part of the world, however large the world is.</summary>
internal sealed class DrawGrid
{
    private const float CellSize = 4;

    private readonly Dictionary<(int X, int Y), List<DrawItem>> _cells = [];
    private readonly List<DrawItem> _large = [];

    public void Place(DrawItem item)
    {
        var bounds = item.Bounds;
        // Written as a negation so that bounds that are not a number count as large and never
        // reach CellAt.
        var isLarge = !(bounds.Width <= 2 * CellSize && bounds.Height <= 2 * CellSize);
        var cell = isLarge ? default : CellAt(bounds.Center);
        if (item.Slot.Cell is not null && item.Slot.IsLarge == isLarge && item.Slot.Position == cell)
            return;
        Remove(item);
        var list = _large;
        if (!isLarge)
        {
            // One lookup both finds the cell and makes its entry; the list is created on first
            // use.
            ref var found = ref CollectionsMarshal.GetValueRefOrAddDefault(_cells, cell, out _);
            list = found ??= [];
        }

        item.Slot = new GridSlot { Cell = list, Index = list.Count, Position = cell, IsLarge = isLarge };
        list.Add(item);
    }

    public void Remove(DrawItem item)
    {
        if (item.Slot.Cell is not { } list)
            return;
        // The last item fills the gap, so nothing else shifts, but its index must follow. The
        // order within a list is therefore not kept.
        var last = list[^1];
        list[item.Slot.Index] = last;
        last.Slot.Index = item.Slot.Index;
        list.RemoveAt(list.Count - 1);
        item.Slot.Cell = null;
    }

    /// <summary>Everything whose bounds may touch the area, and some neighbours.</summary>
    public void Find(Rect area, List<DrawItem> result)
    {
        result.AddRange(_large);
        // A small item reaches at most one cell size, 4, from its centre, so widening the area by
        // that much finds it even when its centre lies outside.
        var (left, bottom) = CellAt(area.Min - new Vector2(CellSize));
        var (right, top) = CellAt(area.Max + new Vector2(CellSize));
        // When the area spans more cells than exist, walking the existing ones is shorter. The
        // long arithmetic keeps a huge area from overflowing.
        if (((long)right - left + 1) * ((long)top - bottom + 1) > _cells.Count)
        {
            foreach (var cell in _cells.Values)
                result.AddRange(cell);
            return;
        }

        for (var y = bottom; y <= top; y++)
        for (var x = left; x <= right; x++)
            if (_cells.TryGetValue((x, y), out var cell))
                result.AddRange(cell);
    }

    private static (int X, int Y) CellAt(Vector2 point) =>
        ((int)MathF.Floor(point.X / CellSize), (int)MathF.Floor(point.Y / CellSize));
}

/// <summary>
/// Where an item lies in the grid. Cell is null while it is not placed; otherwise Cell[Index] must
/// be the item itself.
/// </summary>
internal struct GridSlot
{
    public List<DrawItem>? Cell;
    public int Index;
    public (int X, int Y) Position;
    public bool IsLarge;
}
