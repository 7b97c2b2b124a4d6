using Tolvan.Engine;

namespace Tolvan.Content.Templates;

/// <summary>Finds the one bundle asset that a short name means, such as ui-panel or the font alias title.</summary>
public delegate AssetKey? AssetLookup(Type type, string name);

internal static class AssetLookupExtensions
{
    /// <summary>Names that tell their bundle are taken as they are.</summary>
    /// <param name="known">All names of the type, to guess which one was meant.</param>
    public static AssetKey Resolve(
        this AssetLookup assets, TemplateNode node, string attribute, Type type, string name,
        Func<Type, IEnumerable<string>>? known = null) =>
        name.EndsWith(')')
            ? new AssetKey(name[..name.IndexOf('(')], name[(name.IndexOf('(') + 1)..^1])
            : assets(type, name)
                ?? throw new TemplateException(
                    node.Source,
                    $"{attribute}=\"{name}\": no {type.Name.ToLowerInvariant()} of that name"
                    + Spelling.Hint(name, known?.Invoke(type) ?? []));
}
