namespace Tolvan.Engine;

/// <summary>The tree side of a scene object: name, parent, ordered children, active flag.</summary>
public abstract class TreeNode : EngineObject
{
    private static readonly List<SceneObject> NoChildren = [];

    private List<SceneObject> _children = NoChildren;
    private SceneObject? _parent;
    private int _siblingIndex;

    private protected TreeNode(string name) => Name = name;

    public string Name { get; set; }

    /// <summary>Stored only; one layer is named "UI".</summary>
    public int Layer { get; set; }

    /// <summary>Null at the top of the scene.</summary>
    public SceneObject? Parent => _parent is { IsSceneRoot: true } ? null : _parent;

    /// <summary>The names from the top of the scene down to its own.</summary>
    public string Path => Parent is { } parent ? $"{parent.Path}/{Name}" : Name;

    /// <summary>Own flag, not the parents'.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>Active itself and below active parents only.</summary>
    public bool IsActive { get; private set; }

    internal bool IsSceneRoot { get; private protected init; }

    internal SceneObject? ParentOrRoot => _parent;

    private int TreeDepth
    {
        get
        {
            var depth = 0;
            for (var node = _parent; node is not null; node = node.ParentOrRoot)
                depth++;
            return depth;
        }
    }

    private SceneObject Self => (SceneObject)this;

    public int ChildCount => _children.Count;

    public SceneObject Child(int index) => _children[index];

    /// <summary>Walks without allocation; use an index loop where children come and go meanwhile.</summary>
    public List<SceneObject>.Enumerator GetEnumerator() => _children.GetEnumerator();

    /// <summary>Values below 0 or beyond the end are clamped.</summary>
    public int SiblingIndex
    {
        get
        {
            if (_parent is not null && (_siblingIndex >= _parent.ChildCount || _parent.Child(_siblingIndex) != this))
                _parent.NumberChildren(Self);
            return _siblingIndex;
        }
        set
        {
            Host.Scene.NoteChange();
            if (_parent is null)
                return;
            _parent._children.RemoveAt(SiblingIndex);
            _parent._children.Insert(Math.Clamp(value, 0, _parent._children.Count), Self);
            _parent.Layout?.MarkStale();
            Host.Drawing.NoteBelow(Self);
        }
    }

    public void SetActive(bool value)
    {
        Host.MainThread.Demand();
        if (ActiveSelf == value)
            return;
        ActiveSelf = value;
        RefreshActive();
        _parent?.Layout?.MarkStale();
    }

    /// <summary>Direct children by exact name, "A/B/C" for deeper ones; inactive ones included.</summary>
    public SceneObject? Find(string path)
    {
        Host.MainThread.Demand();
        var names = path.AsSpan();
        var node = Self;
        while (true)
        {
            var slash = names.IndexOf('/');
            var child = node.FindDirect(slash < 0 ? names : names[..slash]);
            if (child is null || slash < 0)
                return child;
            node = child;
            names = names[(slash + 1)..];
        }
    }

    public bool IsBelow(SceneObject ancestor)
    {
        for (SceneObject? node = Self; node is not null; node = node.ParentOrRoot)
            if (node == ancestor)
                return true;
        return false;
    }

    /// <summary>Negative when this object comes first: parents before children, siblings by index.</summary>
    internal int CompareInTree(SceneObject other)
    {
        var (a, b) = (Self, other);
        var (depthA, depthB) = (a.TreeDepth, b.TreeDepth);
        for (var i = depthB; i < depthA; i++)
            a = a.ParentOrRoot!;
        for (var i = depthA; i < depthB; i++)
            b = b.ParentOrRoot!;
        if (a == b)
            return depthA.CompareTo(depthB);
        while (a.ParentOrRoot != b.ParentOrRoot)
            (a, b) = (a.ParentOrRoot!, b.ParentOrRoot!);
        return a.SiblingIndex.CompareTo(b.SiblingIndex);
    }

    /// <summary>Moves the object below another one, or to the top of the scene, as its last child.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlacement = false)
    {
        parent ??= Host.Scene.Root;
        if (parent == _parent || parent.IsBelow(Self))
            return;
        var kept = keepWorldPlacement ? Self.WorldPlacement : default;
        Unlink();
        Link(parent);
        if (keepWorldPlacement)
            Self.WorldPlacement = kept;
        Host.Drawing.NoteBelow(Self);
        RefreshActive();
    }

    internal void Link(SceneObject parent)
    {
        Host.Scene.NoteChange();
        if (ReferenceEquals(parent._children, NoChildren))
            ((TreeNode)parent)._children = [];
        _parent = parent;
        _siblingIndex = parent._children.Count;
        parent._children.Add(Self);
        Self.InvalidatePlacement();
        parent.Layout?.MarkStale();
    }

    internal void Unlink()
    {
        Host.Scene.NoteChange();
        if (_parent is null)
            return;
        _parent._children.RemoveAt(SiblingIndex);
        _parent.Layout?.MarkStale();
        _parent = null;
    }

    internal void RefreshActive()
    {
        var active = ActiveSelf && (IsSceneRoot || _parent is { IsActive: true });
        if (active == IsActive)
            return;
        IsActive = active;
        Self.NotifyActive();
        VisitChildren(static child => child.RefreshActive());
    }

    private protected void VisitChildren(Action<SceneObject> visit) => _children.VisitAll(visit);

    private SceneObject? FindDirect(ReadOnlySpan<char> name)
    {
        foreach (var child in _children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    /// <summary>
    /// Up to the one asked for and as far again, so that neither one removal after the other nor a walk takes long.
    /// </summary>
    private void NumberChildren(SceneObject wanted)
    {
        var end = _children.Count;
        for (var i = 0; i < end; i++)
        {
            ((TreeNode)_children[i])._siblingIndex = i;
            if (_children[i] == wanted)
                end = Math.Min(end, 2 * i + 16);
        }
    }
}
