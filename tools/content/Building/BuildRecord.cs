/*
 * Keeps the build record as lines of fields parted by tabs. A folder line is followed by its
 * bundles, and each bundle line by its assets; only this order says what belongs to what, so Read
 * and Write must change together. Builder reads it at its start and writes it after a build that
 * changed something.
 */
namespace Tolvan.Content.Building;

/// <summary>Remembers what was built from which inputs, as a text file among the bundles.</summary>
internal static class BuildRecord
{
    private const string FileName = ".built";

    public static Dictionary<string, FolderRecord> Read(string outputFolder)
    {
        var folders = new Dictionary<string, FolderRecord>();
        var path = Path.Combine(outputFolder, FileName);
        // Without a record nothing counts as built, so each folder is compiled.
        if (!File.Exists(path))
            return folders;
        var bundles = new List<BundleRecord>();
        var assets = new List<ListedAsset>();
        foreach (var line in File.ReadLines(path))
            switch (line.Split('\t'))
            {
                case ["folder", var folder, var stamp]:
                    // The record gets the list while it is empty, and the bundle lines that follow
                    // fill it; a new list for each folder keeps them apart.
                    bundles = [];
                    folders.Add(folder, new FolderRecord(folder, stamp, bundles));
                    break;
                case ["bundle", var name, .. var needs]:
                    assets = [];
                    bundles.Add(new BundleRecord(name, needs, assets));
                    break;
                case ["own" or "borrowed", var type, var name]:
                    // The first letter is enough to tell "borrowed" from "own".
                    assets.Add(new ListedAsset(type, name, line[0] == 'b'));
                    break;
            }
        return folders;
    }

    public static void Write(string outputFolder, IEnumerable<FolderRecord> folders)
    {
        // Replaces the old record. Names must hold no tabs or line breaks, since nothing escapes
        // them.
        using var output = new StreamWriter(Path.Combine(outputFolder, FileName));
        foreach (var folder in folders)
        {
            output.WriteLine($"folder\t{folder.Folder}\t{folder.Stamp}");
            foreach (var bundle in folder.Bundles)
            {
                output.WriteLine(string.Join('\t', ["bundle", bundle.Name, .. bundle.Needs]));
                foreach (var asset in bundle.Assets)
                    output.WriteLine($"{(asset.IsBorrowed ? "borrowed" : "own")}\t{asset.Type}\t{asset.Name}");
            }
        }
    }
}
