namespace Tolvan.Engine;

/// <summary>All bundles there are, and what each one needs.</summary>
public sealed class Manifest(string name, IReadOnlyDictionary<string, string[]> dependencies) : Asset(name)
{
    /// <summary>The file that holds it, beside the other bundles.</summary>
    public const string FileName = "manifest";

    public IEnumerable<string> Bundles => dependencies.Keys;

    public bool Contains(string bundle) => dependencies.ContainsKey(bundle);

    /// <summary>Direct and indirect ones, each after those it needs itself.</summary>
    public IReadOnlyList<string> DependenciesOf(string bundle) => dependencies.GetValueOrDefault(bundle) ?? [];
}
