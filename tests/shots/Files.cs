/*
 * Finds assets in the bundles under the data folder, loading what the manifest lists for a bundle
 * before the bundle itself.
 */
namespace Tolvan.Shots;

internal static class Files
{
    /// <summary>A bundle by its name, like "atlas/main", with all it needs.</summary>
    public static Bundle? Load(string name)
    {
        // A missing manifest gives an empty list, so the bundle is loaded alone.
        foreach (var need in LoadOne(Manifest.FileName)?.Find<Manifest>(Manifest.FileName)?.DependenciesOf(name) ?? [])
            LoadOne(need);
        return LoadOne(name);
    }

    public static T Get<T>(string bundle, string name)
        where T : Asset =>
        Load(bundle)?.Find<T>(name) ?? throw new ArgumentException($"There is no {typeof(T).Name} {bundle}({name}).");

    private static Bundle? LoadOne(string name) => Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, name));
}
