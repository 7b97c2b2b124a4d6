namespace Tolvan.Engine;

/// <summary>The one scene: the top of the tree, its hooks, and what is waiting to be destroyed.</summary>
public sealed class Scene
{
    private readonly List<SceneObject> _doomed = [];

    internal SceneObject Root { get; } = new();

    internal SceneHooks Hooks { get; } = new();

    internal void Open() => Root.RefreshActive();

    /// <summary>An active object anywhere, by name or by path, first match in tree order.</summary>
    public SceneObject? FindActive(string path)
    {
        var slash = path.IndexOf('/');
        return slash < 0
            ? FindActive(Root, path, null)
            : FindActive(Root, path[..slash], path[(slash + 1)..]);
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

    private static SceneObject? FindActive(SceneObject parent, string name, string? rest)
    {
        foreach (var child in parent)
        {
            if (!child.IsActive)
                continue;
            if (child.Name == name && (rest is null ? child : child.Find(rest)) is { IsActive: true } match)
                return match;
            if (FindActive(child, name, rest) is { } deeper)
                return deeper;
        }

        return null;
    }
}
