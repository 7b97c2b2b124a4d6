namespace Tolvan.Engine;

/// <summary>One element of a template: an object, the component it is named after, and their values.</summary>
public sealed class TemplateNode(string type, SourceLine source)
{
    /// <summary>Class name of a component in any case, or "object".</summary>
    public string Type { get; set; } = type;

    /// <summary>In the order written; names match without regard to case.</summary>
    public List<TemplateAttribute> Attributes { get; } = [];

    public List<TemplateNode> Children { get; } = [];

    public SourceLine Source { get; } = source;

    public string? this[string name]
    {
        get
        {
            foreach (var attribute in Attributes)
                if (attribute.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                    return attribute.Value;
            return null;
        }
    }
}

public readonly record struct TemplateAttribute(string Name, string Value);

/// <param name="Piece">The piece that the line uses, when the element is a part of that.</param>
public readonly record struct SourceLine(string File, int Line, string? Piece = null)
{
    public override string ToString() => $"{File}:{Line}";
}

/// <summary>A fault in a template's text; the message begins with file and line.</summary>
public sealed class TemplateException(SourceLine source, string fault)
    : Exception($"{source}: {FaultIn(source, fault)}")
{
    public SourceLine Place { get; } = source;

    public string Fault { get; } = FaultIn(source, fault);

    private static string FaultIn(SourceLine source, string fault) =>
        source.Piece is null ? fault : $"{fault} (in <{source.Piece}>)";
}
