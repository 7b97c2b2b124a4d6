namespace Tolvan.Engine;

/// <summary>A named thing in the scene's one tree; what it does is told by its components.</summary>
public sealed class SceneObject : PlacedNode
{
    private readonly List<Component> _components = [];

    /// <summary>Made at the top of the scene, active.</summary>
    public SceneObject(string name, SceneObject? parent = null)
        : base(name)
    {
        Link(parent ?? Host.Scene.Root);
        RefreshActive();
    }

    /// <summary>The scene's own root.</summary>
    internal SceneObject()
        : base("") => IsSceneRoot = true;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>Waiting for the end of the frame: still found and counted, but left out by layout groups.</summary>
    public bool IsDoomed { get; internal set; }

    /// <summary>What it is a copy of, if anything.</summary>
    public Template? Template { get; internal set; }

    internal DrawScope? DrawScope { get; set; }

    /// <summary>Set while the object arranges its children or fits its content.</summary>
    internal LayoutNode? Layout { get; set; }

    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    public void Add(Component component)
    {
        Attach(component);
        component.Create();
    }

    /// <summary>The first component of this class, base class or interface.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    public Component? Get(Type type)
    {
        foreach (var component in _components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    /// <summary>By short class name.</summary>
    public Component? Get(string className)
    {
        foreach (var component in _components)
            if (component.GetType().Name == className)
                return component;
        return null;
    }

    /// <summary>On this object or the nearest one upward.</summary>
    public T? GetUpward<T>()
        where T : class
    {
        for (SceneObject? node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>On this object and all switched-on descendants, parents first.</summary>
    public void GetAll<T>(List<T> result)
        where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                result.Add(found);
        foreach (var child in this)
            if (child.ActiveSelf)
                child.GetAll(result);
    }

    /// <summary>Stands at the top of the scene, with copies of all its components and of what is below it.</summary>
    public SceneObject Clone() => new SceneCopy().Create(this);

    /// <summary>Takes effect at the end of the frame; until then the object counts as existing.</summary>
    public void Destroy() => Host.Scene.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed || IsSceneRoot)
            return;
        SetActive(false);
        while (ChildCount > 0 || _components.Count > 0)
            if (ChildCount > 0)
                Child(ChildCount - 1).DestroyNow();
            else
                _components[^1].DestroyNow();
        IsDestroyed = true;
        Unlink();
    }

    /// <summary>Adds a component whose values are still to be set; <see cref="CreateComponents"/> follows.</summary>
    internal void Attach(Component component)
    {
        Host.Scene.NoteChange();
        component.Object = this;
        _components.Add(component);
    }

    internal void CreateComponents()
    {
        _components.VisitAll(static component => component.Create());
        VisitChildren(static child => child.CreateComponents());
    }

    internal int IndexOf(Component component) => _components.IndexOf(component);

    internal void Detach(Component component)
    {
        Host.Scene.NoteChange();
        _components.Remove(component);
    }

    internal void NotifyActive() => _components.VisitAll(static component => component.RefreshOn());

    private protected override void OnPlacementChanged()
    {
        foreach (var component in _components)
            if (component is IPlacementListener listener)
                listener.OnPlacementChanged();
    }
}
