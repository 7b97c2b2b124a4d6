/*
 * Loads the manifest, then the bundles that the wanted one depends on, and last that bundle
 * itself; if it or the asset is missing, an ArgumentException names type, bundle and asset.
 */
namespace Tolvan.Shots;

/// <summary>What the built content holds, with all it needs.</summary>
internal static class Library
{
    public static T Get<T>(string bundle, string name)
        where T : Asset
    {
        var folder = Host.Setup.Folders.Data;
        var manifest = Host.Bundles.Load(Path.Combine(folder, Manifest.FileName))!.Find<Manifest>(Manifest.FileName)!;
        foreach (var need in manifest.DependenciesOf(bundle))
            Host.Bundles.Load(Path.Combine(folder, need));
        return Host.Bundles.Load(Path.Combine(folder, bundle))?.Find<T>(name)
            ?? throw new ArgumentException($"There is no {typeof(T).Name} {bundle}({name}).");
    }
}
