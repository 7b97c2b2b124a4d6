namespace Tolvan.Engine;

/// <summary>
/// Draws all widgets below it as one item. A canvas inside another is an item of its own only when it
/// overrides sorting; its order is absolute.
/// </summary>
public sealed class Canvas : Component
{
    private bool _overridesSorting;
    private int _sortingOrder;

    public bool OverridesSorting
    {
        get => _overridesSorting;
        set
        {
            _overridesSorting = value;
            Host.Drawing.NoteOrderChange();
        }
    }

    public int SortingOrder
    {
        get => _sortingOrder;
        set
        {
            if (_sortingOrder == value)
                return;
            _sortingOrder = value;
            Host.Drawing.NoteOrderChange();
        }
    }

    protected override void OnEnable() => Host.Drawing.NoteOrderChange();

    protected override void OnDisable() => Host.Drawing.NoteOrderChange();
}
