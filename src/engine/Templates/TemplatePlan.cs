/*
 * Turns a tree of template nodes into a tree of plans, so that faults in names and values appear
 * before any object exists. The constructor gathers the components, hands them their attributes,
 * settles the placement and then plans the children. Create builds all objects with their values,
 * connects the references once the whole tree stands, and calls CreateComponents last. The plan
 * isn't changed by this and serves any number of copies.
 */
namespace Tolvan.Engine;

/// <summary>An element made ready for making objects: checked once, then only carried out.</summary>
internal sealed class TemplatePlan
{
    private static readonly string[] OwnNames = ["name", "active", "add"];

    private readonly string _name;
    private readonly bool _isActive;
    private readonly PlacementPlan _placement;
    private readonly List<ComponentPlan> _components = [];
    private readonly TemplatePlan[] _children;

    public TemplatePlan(TemplateNode node, bool isInRect = false)
    {
        _name = node["name"] ?? node.Type;
        _isActive = node["active"] is null or "true";
        if (!node.Type.Equals("object", StringComparison.OrdinalIgnoreCase))
            Component(node, node.Type);
        // Asked before add is read, so only the element's own type counts.
        var isWidget = _components is [{ } main] && !main.Type.IsSubclassOf(typeof(Renderer));
        // The element's own component is already first in the list, where Read expects it for
        // attributes without a prefix.
        foreach (var type in (node["add"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Component(node, type);
        foreach (var attribute in node.Attributes)
            Read(node, attribute);
        // Must follow the attributes, since a prefixed one can still add a Graphic, which makes
        // the object a rectangle.
        _placement = new PlacementPlan(
            node,
            isInRect && (isWidget || _components.Count == 0)
                || _components.Exists(c => c.Type.IsSubclassOf(typeof(Graphic))));
        // Asks the placement, because attributes such as width can also make a rectangle.
        _children = [.. node.Children.Select(child => new TemplatePlan(child, _placement.IsRect))];
    }

    public SceneObject Create(string? name = null)
    {
        var root = Build(null, name ?? _name);
        ApplyReferences(root, root);
        root.CreateComponents();
        return root;
    }

    private SceneObject Build(SceneObject? parent, string name)
    {
        var item = new SceneObject(name, parent);
        if (!_isActive)
            item.SetActive(false);
        foreach (var plan in _components)
        {
            var component = plan.Create();
            item.Attach(component);
            plan.ApplyValues(component);
        }

        // Comes after all values, as the natural size of a label depends on its text.
        _placement.Apply(item);
        foreach (var child in _children)
            child.Build(item, child._name);
        return item;
    }

    private void ApplyReferences(SceneObject item, SceneObject root)
    {
        // Plans and components are paired by index, so the object must list them in the order
        // Build attached them.
        for (var i = 0; i < _components.Count; i++)
            _components[i].ApplyReferences(item.Components[i], root);
        for (var i = 0; i < _children.Length; i++)
            _children[i].ApplyReferences(item.Child(i), root);
    }

    private void Read(TemplateNode node, TemplateAttribute attribute)
    {
        var (name, value) = (attribute.Name, attribute.Value);
        var dot = name.IndexOf('.');
        // contentfitter.fit-width="true" sets FitWidth on that component and adds it first if the
        // element has none.
        if (dot > 0)
            Component(node, name[..dot]).Set(node, name[(dot + 1)..], value);
        else if (OwnNames.Contains(name, StringComparer.OrdinalIgnoreCase) || PlacementNames.Contains(name))
            return;
        else if (_components.Count > 0 && !node.Type.Equals("object", StringComparison.OrdinalIgnoreCase))
            _components[0].Set(node, name, value);
        else
            throw new TemplateException(node.Source, $"<{node.Type}> has no {name}");
    }

    private ComponentPlan Component(TemplateNode node, string typeName)
    {
        var type = ComponentTypes.Find(typeName)
            ?? throw new TemplateException(node.Source, $"no component is called {typeName}");
        // One plan for each type: naming a component again adds to its values and makes no second
        // one.
        var plan = _components.Find(known => known.Type == type);
        if (plan is null)
            _components.Add(plan = new ComponentPlan(type));
        return plan;
    }
}
