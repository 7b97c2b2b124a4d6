namespace ABTest.Parser;

/// <summary>The parameter that <see cref="DefaultDataParser"/> puts into a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ABTestAttribute(string name, string desc, bool allowNull) : Attribute
{
    public string Name { get; } = name;

    public string Desc { get; } = desc;

    /// <summary>It may be missing.</summary>
    public bool AllowNull { get; } = allowNull;
}
