namespace Tolvan.Engine;

/// <summary>An asset by its bundle and name, written "atlas/main(ui-panel)".</summary>
public readonly record struct AssetKey(string Bundle, string Name)
{
    public override string ToString() => $"{Bundle}({Name})";

    /// <summary>The kind of asset a property takes, one or several; null when it takes something else.</summary>
    public static Type? KindOf(Type property)
    {
        var kind = property.IsArray ? property.GetElementType()! : property;
        return kind.IsSubclassOf(typeof(Asset)) ? kind : null;
    }

    internal static AssetKey Parse(TemplateNode node, string attribute, string text)
    {
        var bracket = text.IndexOf('(');
        if (bracket < 1 || !text.EndsWith(')'))
            throw new TemplateException(
                node.Source, $"{attribute}=\"{text}\": an asset such as atlas/main(ui-panel) wanted");
        return new AssetKey(text[..bracket], text[(bracket + 1)..^1]);
    }
}
