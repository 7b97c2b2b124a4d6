namespace Tolvan.Engine;

/// <summary>What layout knows about an object that has a group or a fitter.</summary>
internal sealed class LayoutNode(SceneObject owner)
{
    private bool _isQueued;
    private bool _isStale;
    private Vector2 _arrangedSize;

    public LayoutGroup? Group { get; set; }

    public ContentFitter? Fitter { get; set; }

    /// <summary>The outermost of the groups and fitters that follow each other upward without a gap.</summary>
    public SceneObject Top
    {
        get
        {
            var top = owner;
            while (top.Parent is { Layout: not null } parent)
                top = parent;
            return top;
        }
    }

    public static LayoutNode Of(SceneObject owner) => owner.Layout ??= new LayoutNode(owner);

    /// <summary>The size that the object's content asks for; null without content.</summary>
    public static float? ContentSize(SceneObject item, int axis) =>
        item.Layout?.Group is { Enabled: true } group
            ? group.Measure(axis)
            : item.Get<INaturalSize>()?.NaturalSize[axis];

    /// <summary>The text or picture of a widget wants another size.</summary>
    public static void NoteContent(SceneObject item)
    {
        item.Layout?.MarkStale();
        item.Parent?.Layout?.MarkStale();
    }

    /// <summary>Children or content have changed.</summary>
    public void MarkStale()
    {
        if (Host.Layout.IsRunning)
            return;
        _isStale = true;
        NoteMove();
    }

    /// <summary>The size may have changed with that of an object above.</summary>
    public void NoteMove()
    {
        if (_isQueued || Host.Layout.IsRunning)
            return;
        _isQueued = true;
        Host.Layout.Add(this);
    }

    /// <summary>Whether there is anything to do.</summary>
    public bool TakeFromQueue()
    {
        _isQueued = false;
        return owner is { IsActive: true, Rect: { } rect } && (_isStale || rect.Size != _arrangedSize);
    }

    public void NoteArranged()
    {
        _isStale = false;
        _arrangedSize = owner.Rect!.Size;
    }
}
