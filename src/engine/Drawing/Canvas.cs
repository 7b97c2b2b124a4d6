namespace Tolvan.Engine;

/// <summary>
/// Draws all widgets below it as one item. A canvas inside another is an item of its own only when it
/// overrides sorting; its order is absolute. Switched off, it hides its widgets.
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
            if (_overridesSorting == value)
                return;
            _overridesSorting = value;
            Host.Drawing.NoteBelow(Object);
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
            Host.Drawing.NoteBelow(Object);
        }
    }

    protected override void OnCreate() => DrawScope.Of(Object).Canvas = this;

    protected override void OnEnable() => Host.Drawing.NoteBelow(Object);

    protected override void OnDisable() => Host.Drawing.NoteBelow(Object);

    protected override void OnDestroy()
    {
        DrawScope.Of(Object).Canvas = null;
        Host.Drawing.NoteBelow(Object);
    }
}
