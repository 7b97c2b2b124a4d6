/*
 * Rewrites a tree of template nodes into a new one with its pieces and styles worked in. Expand
 * copies a plain element, merges its style and goes on with its children. For a piece it fills the
 * parameters into the piece's one element, lays the remaining attributes of the use over it and
 * expands the outcome again, so pieces can be built from pieces. Children written inside the use
 * are expanded first and put in last.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <summary>Replaces pieces and styles by what they stand for.</summary>
public sealed partial class PieceExpander(PieceLibrary library)
{
    private const string ChildrenMark = "children";
    private const string Condition = "if";

    /// <summary>
    /// The pieces whose bodies are being expanded. A name in here is taken as a plain element, so a
    /// piece can wrap the component it is named after without expanding itself forever.
    /// </summary>
    private readonly Stack<string> _open = new();

    public TemplateNode Expand(TemplateNode node)
    {
        var piece = _open.Contains(node.Type, StringComparer.OrdinalIgnoreCase) ? null : library.FindPiece(node.Type);
        return piece is null ? ExpandPlain(node) : ExpandPiece(node, piece);
    }

    private TemplateNode ExpandPlain(TemplateNode node)
    {
        var result = new TemplateNode(node.Type, node.Source);
        result.Attributes.AddRange(node.Attributes.Where(attribute => attribute.Name != "style"));
        // The element's own attributes win over those of the style; for and name only identify the
        // style.
        if (node["style"] is { } style)
            foreach (var attribute in library.FindStyle(node, style).Attributes)
                if (attribute.Name is not ("for" or "name") && node[attribute.Name] is null)
                    result.Attributes.Add(attribute);
        foreach (var child in node.Children)
            result.Children.Add(Expand(child));
        return result;
    }

    private TemplateNode ExpandPiece(TemplateNode use, TemplateNode piece)
    {
        // Must come before the push: a piece used inside itself by the template's author would
        // otherwise be left as a plain element.
        var children = use.Children.ConvertAll(Expand);
        // Each attribute of the piece except name is a parameter and its value the default:
        // size="10" in the piece and size="20" in the use give 20.
        var values = piece.Attributes.Where(a => a.Name != "name")
            .ToDictionary(a => a.Name, a => use[a.Name] ?? a.Value, StringComparer.OrdinalIgnoreCase);
        _open.Push(use.Type);
        // The filled nodes carry the source of the use, and with nested pieces Piece keeps the
        // outermost name.
        var body = Fill(piece.Children[0], values, use.Source with { Piece = use.Source.Piece ?? use.Type });
        foreach (var attribute in use.Attributes)
            if (!values.ContainsKey(attribute.Name))
            {
                // What add names is joined, not replaced, so it is read before the removal: B in
                // the body and A in the use give B A.
                var components = attribute.Name == "add" ? body["add"] : null;
                body.Attributes.RemoveAll(own => own.Name.Equals(attribute.Name, StringComparison.OrdinalIgnoreCase));
                body.Attributes.Add(attribute with { Value = $"{components} {attribute.Value}".Trim() });
            }

        var result = Expand(body);
        _open.Pop();
        // Checked only now, because the element that has to take these attributes is known once
        // nested pieces are expanded.
        foreach (var (name, _) in use.Attributes)
            if (!values.ContainsKey(name) && !Takes(result, name))
                throw new TemplateException(
                    use.Source,
                    $"<{use.Type}> has no {name}; it has {string.Join(", ", values.Keys)}, "
                    + $"and all that <{result.Type}> has");
        // Without a children element the children go to the end of the outermost element.
        if (!Place(result, children))
            result.Children.AddRange(children);
        return result;
    }

    /// <summary>
    /// A copy with its parameters filled in. An attribute left blank by one is dropped, and so is an element whose
    /// "if" is left blank.
    /// </summary>
    private static TemplateNode Fill(TemplateNode node, Dictionary<string, string> values, SourceLine user)
    {
        var result = new TemplateNode(node.Type, user);
        // An attribute already blank in the piece stays; only one that its parameters made blank
        // is dropped.
        foreach (var (name, text) in node.Attributes)
            if (name != Condition && (text.Length == 0 || Fill(node, name, values).Length > 0))
                result.Attributes.Add(new TemplateAttribute(name, Fill(node, name, values)));
        foreach (var child in node.Children)
            if (child[Condition] is null || Fill(child, Condition, values).Length > 0)
                result.Children.Add(Fill(child, values, user));
        return result;
    }

    private static string Fill(TemplateNode node, string name, Dictionary<string, string> values) =>
        Parameter().Replace(node[name]!, match => values.TryGetValue(match.Groups[1].Value, out var value)
            ? value
            : throw new TemplateException(
                node.Source, $"{name}=\"{node[name]}\": the piece has no parameter {match.Groups[1].Value}"));

    /// <summary>
    /// Hyphens are dropped and case is ignored, so font-size would match a property FontSize.
    /// Dotted names pass without a look at their component.
    /// </summary>
    private static bool Takes(TemplateNode node, string attribute) =>
        attribute.Contains('.') || attribute is "name" or "active" or "add" or "style"
        || PlacementNames.Contains(attribute)
        || ComponentTypes.Find(node.Type)?.GetProperty(
            attribute.Replace("-", ""), BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase)
            is not null;

    /// <summary>
    /// Looks for the mark among the node's own children before going deeper. Exists stops at the
    /// first branch that took the children, so they go in only once.
    /// </summary>
    private static bool Place(TemplateNode node, List<TemplateNode> children)
    {
        var mark = node.Children.FindIndex(child => child.Type == ChildrenMark);
        if (mark < 0)
            return node.Children.Exists(child => Place(child, children));
        node.Children.RemoveAt(mark);
        node.Children.InsertRange(mark, children);
        return true;
    }

    [GeneratedRegex(@"\{([a-zA-Z][\w-]*)\}")]
    private static partial Regex Parameter();
}
