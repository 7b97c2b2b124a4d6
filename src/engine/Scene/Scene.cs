namespace Tolvan.Engine;

/// <summary>The one scene: the top of the tree, its hooks, and what is waiting to be destroyed.</summary>
public sealed class Scene
{
    private readonly List<SceneObject> _doomed = [];

    internal SceneObject Root { get; } = new();

    /// <summary>The objects without a parent.</summary>
    public IEnumerable<SceneObject> Top => Enumerable.Range(0, Root.ChildCount).Select(Root.Child);

    internal SceneHooks Hooks { get; } = new();

    /// <summary>Grows whenever an object or component comes, goes or changes its place in the tree.</summary>
    internal int Changes { get; private set; }

    internal void Open() => Root.RefreshActive();

    /// <summary>An active object anywhere, by name or by path, first match in tree order.</summary>
    public SceneObject? FindActive(string path) => FindActive(Root, path);

    internal void NoteChange()
    {
        Host.MainThread.Demand();
        Changes++;
    }

    internal void DestroyLater(SceneObject item)
    {
        Host.MainThread.Demand();
        if (item.IsDestroyed || item.IsDoomed)
            return;
        item.IsDoomed = true;
        _doomed.Add(item);
    }

    /// <summary>From the last one, since the end of a long list of siblings is cheap to take off.</summary>
    internal void DestroyDoomed()
    {
        while (_doomed.Count > 0)
        {
            var item = _doomed[^1];
            _doomed.RemoveAt(_doomed.Count - 1);
            item.DestroyNow();
        }
    }

    private static SceneObject? FindActive(SceneObject parent, ReadOnlySpan<char> path)
    {
        foreach (var child in parent)
            if (child.IsActive && (Follow(child, path) ?? FindActive(child, path)) is { } match)
                return match;
        return null;
    }

    /// <summary>Where a path ends that begins with this object.</summary>
    private static SceneObject? Follow(SceneObject first, ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        if (!path[..(slash < 0 ? path.Length : slash)].SequenceEqual(first.Name))
            return null;
        if (slash < 0)
            return first;
        foreach (var child in first)
            if (child.IsActive && Follow(child, path[(slash + 1)..]) is { } match)
                return match;
        return null;
    }
}
