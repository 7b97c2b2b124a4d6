namespace OrvoGame.ABTest;

/// <summary>The field is filled only for players who began with this version or a later one. Needs the save.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinVersionAttribute(string version) : Attribute
{
    public string Version { get; } = version;
}
