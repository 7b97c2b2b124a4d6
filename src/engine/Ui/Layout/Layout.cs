namespace Tolvan.Engine;

/// <summary>
/// Runs groups and fitters: at the end of a frame for whatever has changed, and at once on request.
/// Widths come before heights, so that wrapped text knows its room.
/// </summary>
public sealed class Layout
{
    private readonly List<LayoutNode> _stale = [];

    internal bool IsRunning { get; private set; }

    /// <summary>Everything in and below the container, innermost first; it may be in a window not shown yet.</summary>
    public void Rebuild(SceneObject? container)
    {
        if (!container.Exists() || container.Rect is not { } rect || IsRunning)
            return;
        var size = rect.Size;
        IsRunning = true;
        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Fit(container, axis);
                Arrange(container, axis);
            }

            Settle(container);
        }
        finally
        {
            IsRunning = false;
        }

        if (size != rect.Size)
            container.ParentOrRoot?.Layout?.MarkStale();
    }

    internal void Add(LayoutNode node) => _stale.Add(node);

    internal void RunStale()
    {
        for (var i = 0; i < _stale.Count; i++)
            if (_stale[i].TakeFromQueue())
                Rebuild(_stale[i].Top);
        _stale.Clear();
    }

    private static void Fit(SceneObject item, int axis)
    {
        foreach (var child in new LayoutChildren(item))
            Fit(child.Object, axis);
        if (item.Layout?.Fitter is { Enabled: true } fitter)
            fitter.Fit(axis);
    }

    private static void Arrange(SceneObject item, int axis)
    {
        if (item.Layout?.Group is { Enabled: true } group)
            group.Arrange(axis);
        foreach (var child in new LayoutChildren(item))
            Arrange(child.Object, axis);
    }

    private static void Settle(SceneObject item)
    {
        item.Layout?.NoteArranged();
        foreach (var child in new LayoutChildren(item))
            Settle(child.Object);
    }
}
