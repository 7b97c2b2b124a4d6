namespace Tolvan.Engine;

/// <summary>A drawable of the world, sorted by itself: order, then depth, then tree order.</summary>
public abstract class Renderer : Drawable
{
    private int _sortingOrder;

    public int SortingOrder
    {
        get => _sortingOrder;
        set
        {
            if (_sortingOrder == value)
                return;
            _sortingOrder = value;
            Host.Drawing.NoteMove(this);
        }
    }
}
