namespace Tolvan.Engine;

/// <summary>A drawable of the world, sorted by itself: order, then depth, then tree order.</summary>
public abstract class Renderer : Drawable
{
    private int _sortingOrder;
    private bool _isWidget;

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

    /// <summary>Below a canvas: drawn with it, among its widgets in tree order.</summary>
    public bool IsWidget
    {
        get => _isWidget;
        set
        {
            if (_isWidget == value)
                return;
            _isWidget = value;
            Host.Drawing.NoteScope(this);
        }
    }
}
