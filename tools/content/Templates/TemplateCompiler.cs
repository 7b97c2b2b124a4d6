using System.Reflection;
using System.Text;
using System.Xml;
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <param name="Dependencies">The bundles that hold the pictures and fonts it names.</param>
public sealed record CompiledTemplate(string Name, string Xml, IReadOnlyCollection<string> Dependencies);

/// <summary>Finds the one bundle asset that a short name means, such as ui-panel or the font alias title.</summary>
public delegate AssetKey? AssetLookup(Type type, string name);

/// <summary>Turns a written template into the plain form the game reads, and checks it by making it once.</summary>
public sealed class TemplateCompiler(PieceLibrary library, AssetLookup assets)
{
    public CompiledTemplate Compile(TemplateNode source)
    {
        var name = source["name"] ?? throw new TemplateException(source.Source, "a template needs a name");
        var node = new PieceExpander(library).Expand(source);
        var dependencies = new SortedSet<string>(StringComparer.Ordinal);
        ResolveAssets(node, dependencies);
        Check(node);
        return new CompiledTemplate(name, Write(node), dependencies);
    }

    private void ResolveAssets(TemplateNode node, ISet<string> dependencies)
    {
        for (var i = 0; i < node.Attributes.Count; i++)
        {
            var (name, value) = node.Attributes[i];
            var dot = name.IndexOf('.');
            var owner = ComponentTypes.Find(dot < 0 ? node.Type : name[..dot]);
            var property = owner?.GetProperty(name[(dot + 1)..].Replace("-", ""), BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase);
            if (property is null || !property.PropertyType.IsSubclassOf(typeof(Asset)))
                continue;
            if (!value.EndsWith(')'))
            {
                var key = assets(property.PropertyType, value)
                    ?? throw new TemplateException(node.Source, $"{name}=\"{value}\": no {property.PropertyType.Name.ToLowerInvariant()} of that name");
                value = key.ToString();
                node.Attributes[i] = new TemplateAttribute(name, value);
            }

            dependencies.Add(value[..value.IndexOf('(')]);
        }

        foreach (var child in node.Children)
            ResolveAssets(child, dependencies);
    }

    /// <summary>Components of the game itself are unknown here; the game's own tests make every template with them.</summary>
    private static void Check(TemplateNode node)
    {
        var known = WithoutGameComponents(node);
        new Template(node["name"]!, () => known).Create().DestroyNow();
    }

    private static TemplateNode WithoutGameComponents(TemplateNode node)
    {
        var result = new TemplateNode(IsKnown(node.Type) ? node.Type : "object", node.Source);
        foreach (var attribute in node.Attributes)
        {
            var dot = attribute.Name.IndexOf('.');
            if (attribute.Name == "add")
                result.Attributes.Add(new TemplateAttribute("add", string.Join(' ', attribute.Value.Split(' ').Where(IsKnown))));
            else if (dot > 0 ? IsKnown(attribute.Name[..dot]) : IsKnown(node.Type) || PlacementNames.Contains(attribute.Name))
                result.Attributes.Add(attribute);
        }

        result.Children.AddRange(node.Children.Select(WithoutGameComponents));
        return result;
    }

    private static readonly HashSet<string> PlacementNames =
        ["name", "active", "layer", "at", "size", "width", "height", "left", "right", "top", "bottom", "fill", "anchor", "pivot", "scale", "angle", "depth"];

    private static bool IsKnown(string type) => type == "object" || ComponentTypes.Find(type) is not null;

    private static string Write(TemplateNode node)
    {
        var text = new StringBuilder();
        using (var writer = XmlWriter.Create(text, new XmlWriterSettings { OmitXmlDeclaration = true }))
            Write(writer, node);
        return text.ToString();
    }

    private static void Write(XmlWriter writer, TemplateNode node)
    {
        writer.WriteStartElement(node.Type);
        foreach (var (name, value) in node.Attributes)
            writer.WriteAttributeString(name, value);
        foreach (var child in node.Children)
            Write(writer, child);
        writer.WriteEndElement();
    }
}
