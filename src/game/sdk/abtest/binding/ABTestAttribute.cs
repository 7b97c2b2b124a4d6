namespace OrvoGame.ABTest;

/// <summary>The parameter that <see cref="ConfigParser"/> puts into a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ABTestAttribute(string name, bool allowNull = true) : Attribute
{
    public string Name { get; } = name;

    /// <summary>It may be missing.</summary>
    public bool AllowNull { get; } = allowNull;
}
