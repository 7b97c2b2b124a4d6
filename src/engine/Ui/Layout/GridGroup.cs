/*
 * Lays children into equal cells, filling rows from the top. Measure and Arrange both take the
 * cell from Count and the columns from ColumnsFor, so the measured size matches the placing. The
 * columns follow from the object's current width even when the axis is the height, so the width
 * has to be settled first.
 */
namespace Tolvan.Engine;

/// <summary>Children in equal cells, row by row from the top; each row is aligned by itself.</summary>
public sealed class GridGroup : LayoutGroup
{
    private Vector2 _cellSize;
    private Vector2 _spacing;

    /// <summary>Zero takes the size of the first child.</summary>
    public Vector2 CellSize
    {
        get => _cellSize;
        set => Set(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    internal override float Measure(int axis)
    {
        var count = Count(out var cell);
        if (count == 0)
            return PaddingAlong(axis);
        // At least 1, so it can be divided by. A width of 320 with cells of 100 and a spacing of
        // 10 gives 330.01 / 110, so 3; the added 0.01 keeps rounding from losing the last column.
        var columns = ColumnsFor(cell);
        // The rows are rounded up: 7 children in 3 columns need 3.
        var cells = axis == 0 ? Math.Min(count, columns) : (count + columns - 1) / columns;
        return PaddingAlong(axis) + cells * (cell[axis] + _spacing[axis]) - _spacing[axis];
    }

    internal override void Arrange(int axis)
    {
        var count = Count(out var cell);
        if (count == 0)
            return;
        var columns = ColumnsFor(cell);
        var pitch = cell[axis] + _spacing[axis];
        var (start, room) = Room(axis);
        var share = Alignment.Share()[axis];
        var rows = (count + columns - 1) / columns;
        var index = 0;
        foreach (var child in Children)
        {
            var (row, column) = (index / columns, index % columns);
            // Across, a short last row counts just its own cells and so is aligned by itself: with
            // 7 children in 3 columns it has 1.
            var cells = axis == 1 ? rows : Math.Min(columns, count - row * columns);
            // The room left over is shared out by the alignment: 400 less three cells of 100 and
            // two gaps of 10 leaves 80, so centred cells start 40 in. Places grow upwards, so row
            // 0 gets the highest one.
            var place =
                start + (room - cells * pitch + _spacing[axis]) * share + (axis == 0 ? column : rows - 1 - row) * pitch;
            // A child that is not stretched keeps its size and sits in the middle of its cell,
            // reaching over both sides equally when it is larger.
            var size = IsStretched(child, axis) ? cell[axis] : child.Size[axis];
            Place(child, axis, place + (cell[axis] - size) / 2, size);
            index++;
        }
    }

    private int Count(out Vector2 cell)
    {
        cell = _cellSize;
        var count = 0;
        foreach (var child in Children)
        {
            // Taken from the first child only if both sides are zero; a single zero side stays
            // zero.
            if (count == 0 && cell == Vector2.Zero)
                cell = new Vector2(SizeOf(child, 0), SizeOf(child, 1));
            count++;
        }

        return count;
    }

    /// <summary>As many as fit into the width.</summary>
    private int ColumnsFor(Vector2 cell) =>
        Math.Max(1, (int)((Room(0).Length + _spacing.X + 0.01f) / Math.Max(1, cell.X + _spacing.X)));
}
