/*
 * Collects pieces and styles from parsed files and finds them for the expander. Add goes through a
 * file's children and throws at the first that has no name, has the wrong form or is defined
 * already; those before it stay. A piece that isn't found is null, since the element may be a
 * plain component, but a missing style is an error that lists the styles there are.
 */
using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <summary>
/// The reusable parts of templates. A file holds pieces, each with its parameters' defaults as attributes and one
/// element inside, and styles, each a set of attributes for one kind of element.
/// </summary>
public sealed class PieceLibrary
{
    private readonly Dictionary<string, TemplateNode> _pieces = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// For is stored and looked up in lower case, while the style's name must match in case, unlike
    /// that of a piece.
    /// </summary>
    private readonly Dictionary<(string For, string Name), TemplateNode> _styles = [];

    public void Add(TemplateNode file)
    {
        foreach (var node in file.Children)
        {
            var name = node["name"] ?? throw new TemplateException(node.Source, $"<{node.Type}> needs a name");
            // The first case takes the well-formed pieces, so the second meets only those with no
            // element or several.
            var isNew = node.Type switch
            {
                "piece" when node.Children.Count == 1 => _pieces.TryAdd(name, node),
                "piece" => throw new TemplateException(node.Source, $"piece {name} needs exactly one element inside"),
                "style" => _styles.TryAdd((node["for"]?.ToLowerInvariant() ?? "", name), node),
                _ => throw new TemplateException(node.Source, $"<piece> or <style> wanted, not <{node.Type}>"),
            };
            if (!isNew)
                throw new TemplateException(node.Source, $"{node.Type} {name} is defined twice");
        }
    }

    public IEnumerable<string> PieceNames => _pieces.Keys;

    public TemplateNode? FindPiece(string name) => _pieces.GetValueOrDefault(name);

    public TemplateNode FindStyle(TemplateNode user, string name) =>
        _styles.TryGetValue((user.Type.ToLowerInvariant(), name), out var style) ? style
            : throw new TemplateException(
                user.Source, $"no style {name} for {user.Type}; there are {string.Join(", ", StylesFor(user.Type))}");

    private IEnumerable<string> StylesFor(string type) =>
        _styles.Keys.Where(key => key.For == type.ToLowerInvariant()).Select(key => key.Name);
}
