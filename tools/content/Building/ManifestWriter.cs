/*
 * Writes the manifest, a bundle of its own that gives for each bundle all others it needs, in
 * loading order. Write indexes the direct needs by name, and AllNeeds follows them for one bundle
 * at a time. Names must be unique, and a need without a record throws.
 */
using Tolvan.Engine;

namespace Tolvan.Content.Building;

internal static class ManifestWriter
{
    public static void Write(string outputFolder, IReadOnlyList<BundleRecord> bundles)
    {
        var needs = bundles.ToDictionary(bundle => bundle.Name, bundle => bundle.Needs);
        var writer = new BundleWriter(Manifest.FileName);
        writer.Add(new Manifest(
            Manifest.FileName, bundles.ToDictionary(bundle => bundle.Name, bundle => AllNeeds(bundle.Name, needs))));
        writer.Write(Path.Combine(outputFolder, Manifest.FileName));
    }

    /// <summary>Direct and indirect ones, each after its own needs.</summary>
    private static string[] AllNeeds(string bundle, Dictionary<string, IReadOnlyList<string>> needs)
    {
        // When a needs b and c, and both need d, this becomes d, b, c: a name goes in only after
        // its own needs.
        var found = new List<string>();
        void Visit(string name)
        {
            foreach (var need in needs[name])
                if (need != bundle && !found.Contains(need))
                    Visit(need);
            if (name != bundle)
                found.Add(name);
        }
        Visit(bundle);
        return [.. found];
    }
}
