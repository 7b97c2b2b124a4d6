/*
 * Sorts the attributes of one component into four lists when the template is read, and writes them
 * into each new component later. Set does the sorting by the property's type and reports unknown
 * names and unreadable values. Create, ApplyValues and ApplyReferences then run for each copy, in
 * that order. References come last because they may point to objects that are built after this
 * one.
 */
using System.Reflection;

namespace Tolvan.Engine;

/// <summary>One component of an element with the values its attributes give it.</summary>
internal sealed class ComponentPlan(Type type)
{
    private readonly List<(PropertyInfo Property, object Value)> _values = [];
    private readonly List<(PropertyInfo Property, TemplateNode Node, string Path)> _references = [];
    private readonly List<AssetValue> _assets = [];
    private readonly List<(PropertyInfo Property, int Id)> _texts = [];

    public Type Type => type;

    public void Set(TemplateNode node, string name, string text)
    {
        // Dashes and case don't count, so fit-width finds FitWidth.
        var property = type.GetProperty(
            name.Replace("-", ""), BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase);
        if (property?.SetMethod is not { IsPublic: true })
            throw new TemplateException(
                node.Source, $"{type.Name} has no {name}; it has {string.Join(", ", Settable())}");
        // Assets and references are told apart by type before the text is parsed, since their text
        // names something that is looked up for each copy.
        if (AssetKey.KindOf(property.PropertyType) is not null)
            _assets.Add(new AssetValue(property, node, name, text));
        else if (property.PropertyType == typeof(SceneObject) || property.PropertyType == typeof(RectPlacement)
            || property.PropertyType.IsSubclassOf(typeof(Component)))
            _references.Add((property, node, text));
        else if (property.PropertyType == typeof(string) && text.StartsWith('#')
            && int.TryParse(text.AsSpan(1), out var id))
            _texts.Add((property, id));
        else
            _values.Add((property, TemplateValue.Parse(property.PropertyType, text)
                ?? throw new TemplateException(
                    node.Source, $"{name}=\"{text}\": {TemplateValue.Describe(property.PropertyType)} wanted")));
    }

    public Component Create() => (Component)Activator.CreateInstance(type)!;

    /// <summary>After the component sits on its object, before the object is placed.</summary>
    public void ApplyValues(Component component)
    {
        // Within a list the order of writing holds, so a property given twice ends with the later
        // value.
        foreach (var (property, value) in _values)
            property.SetValue(component, value);
        foreach (var (property, id) in _texts)
            property.SetValue(component, Host.Texts(id));
        foreach (var asset in _assets)
            asset.Apply(component);
    }

    /// <summary>When the whole tree stands.</summary>
    public void ApplyReferences(Component component, SceneObject root)
    {
        foreach (var (property, node, path) in _references)
        {
            var target = FindNear(component.Object, root, path)
                ?? throw new TemplateException(
                    node.Source, $"{property.Name.ToLowerInvariant()}=\"{path}\": no such object in the template");
            // A rectangle is requested through AddRect, while other components must already sit on
            // the target, or the exception below names the missing type.
            object? value = property.PropertyType == typeof(SceneObject) ? target
                : property.PropertyType == typeof(RectPlacement) ? target.AddRect()
                : target.Get(property.PropertyType);
            property.SetValue(component, value
                ?? throw new TemplateException(
                    node.Source,
                    $"{property.Name.ToLowerInvariant()}=\"{path}\": that object has no {property.PropertyType.Name}"));
        }
    }

    /// <summary>The closest object of that path: below the element first, then below each of its parents.</summary>
    private static SceneObject? FindNear(SceneObject from, SceneObject root, string path)
    {
        if (path == ".")
            return from;
        // Climbs from the element to the root and no further, so a name used in several branches
        // resolves to the one under the nearest shared parent.
        for (SceneObject? scope = from; scope is not null; scope = scope == root ? null : scope.Parent)
            if (FindBelow(scope, path) is { } found)
                return found;
        // The root lies below no scope of the search, so its own name is compared here.
        return root.Name == path ? root : null;
    }

    private static SceneObject? FindBelow(SceneObject scope, string path)
    {
        if (scope.Find(path) is { } direct)
            return direct;
        // Depth first: the whole branch of one child is searched before its next sibling, so an
        // earlier branch wins even with a deeper match.
        foreach (var child in scope)
            if (FindBelow(child, path) is { } deeper)
                return deeper;
        return null;
    }

    /// <summary>
    /// Lists the same public setters that Set accepts, for its error message.
    /// </summary>
    private IEnumerable<string> Settable() => type
        .GetProperties(BindingFlags.Public | BindingFlags.Instance)
        .Where(property => property.SetMethod is { IsPublic: true })
        .Select(property => property.Name);
}
