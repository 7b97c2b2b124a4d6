/*
 * Compile takes a parsed template through steps whose order matters: pieces and styles are
 * expanded, names checked, short asset names replaced by full keys, and the result is made once
 * before it is written as XML. Names can be checked only after expansion, when the pieces have
 * been replaced. ResolveAssets changes the expanded copy in place and gathers the bundles of its
 * keys, which become the template's dependencies.
 */
using System.Reflection;
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <param name="Dependencies">The bundles that hold the pictures and fonts it names.</param>
public sealed record CompiledTemplate(string Name, string Xml, IReadOnlyCollection<string> Dependencies);

/// <summary>Turns a written template into the plain form the game reads, and checks it by making it once.</summary>
public sealed class TemplateCompiler(PieceLibrary library, AssetLookup assets)
{
    /// <summary>To guess which asset was meant by a wrong name.</summary>
    public Func<Type, IEnumerable<string>>? AssetNames { get; init; }

    public CompiledTemplate Compile(TemplateNode source)
    {
        var name = source["name"] ?? throw new TemplateException(source.Source, "a template needs a name");
        // Each template gets its own expander, so names left open by an exception don't carry over
        // to the next.
        var node = new PieceExpander(library).Expand(source);
        CheckNames(node);
        // Ordinal order gives the same sequence under every culture.
        var dependencies = new SortedSet<string>(StringComparer.Ordinal);
        ResolveAssets(node, dependencies);
        Check(node);
        return new CompiledTemplate(name, TemplateWriter.Write(node), dependencies);
    }

    private void ResolveAssets(TemplateNode node, ISet<string> dependencies)
    {
        for (var i = 0; i < node.Attributes.Count; i++)
        {
            var (name, value) = node.Attributes[i];
            // A dotted name belongs to the component before the dot, any other to the node's type.
            // Without a dot the index is -1, so the slice from dot + 1 is the whole name.
            var dot = name.IndexOf('.');
            var owner = ComponentTypes.Find(dot < 0 ? node.Type : name[..dot]);
            var property = owner?.GetProperty(
                name[(dot + 1)..].Replace("-", ""),
                BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase);
            // Attributes that name no asset, and those of components unknown here, stay as
            // written.
            if (property is null || AssetKey.KindOf(property.PropertyType) is not { } kind)
                continue;
            // An array property takes several names parted by spaces. For any other the value is
            // one name, spaces included.
            var keys =
                (property.PropertyType.IsArray ? value.Split(' ', StringSplitOptions.RemoveEmptyEntries) : [value])
                .Select(word => assets.Resolve(node, name, kind, word, AssetNames)).ToArray();
            node.Attributes[i] = new TemplateAttribute(name, string.Join(' ', keys));
            dependencies.UnionWith(keys.Select(key => key.Bundle));
        }

        foreach (var child in node.Children)
            ResolveAssets(child, dependencies);
    }

    /// <summary>
    /// The game's own components are unknown here; they are written with a capital, as their classes are.
    /// </summary>
    private void CheckNames(TemplateNode node)
    {
        foreach (var type in (node["add"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Prepend(node.Type))
            if (char.IsLower(type[0]) && !IsKnown(type))
            {
                // Offered with a small first letter, because only names written so are checked
                // here.
                var components = ComponentTypes.Names.Select(name => char.ToLowerInvariant(name[0]) + name[1..]);
                var hint = Spelling.Hint(type, library.PieceNames.Concat(components));
                throw new TemplateException(node.Source, $"no piece or component is called {type}{hint}");
            }
        node.Children.ForEach(CheckNames);
    }

    /// <summary>
    /// Components of the game itself are unknown here; the game's own tests make every template with them.
    /// </summary>
    private static void Check(TemplateNode node)
    {
        var known = WithoutGameComponents(node);
        // Made from the reduced copy and destroyed at once; the XML is written from the full node.
        new Template(node["name"]!, () => known).Create().DestroyNow();
    }

    /// <summary>
    /// An element of unknown type becomes an object but keeps its children, so known components
    /// below it are still checked. Of its undotted attributes only name, active, placement and the
    /// known part of add remain; a dotted one stays when the component before the dot is known.
    /// </summary>
    private static TemplateNode WithoutGameComponents(TemplateNode node)
    {
        var result = new TemplateNode(IsKnown(node.Type) ? node.Type : "object", node.Source);
        foreach (var attribute in node.Attributes)
        {
            var dot = attribute.Name.IndexOf('.');
            if (attribute.Name == "add")
                result.Attributes.Add(
                    new TemplateAttribute("add", string.Join(' ', attribute.Value.Split(' ').Where(IsKnown))));
            else if (dot > 0 ? IsKnown(attribute.Name[..dot])
                : IsKnown(node.Type) || PlacementNames.Contains(attribute.Name)
                    || attribute.Name is "name" or "active")
                result.Attributes.Add(attribute);
        }

        result.Children.AddRange(node.Children.Select(WithoutGameComponents));
        return result;
    }

    /// <summary>
    /// Accepts object beside the component types, since WithoutGameComponents puts it in for the
    /// unknown ones.
    /// </summary>
    private static bool IsKnown(string type) => type == "object" || ComponentTypes.Find(type) is not null;
}
