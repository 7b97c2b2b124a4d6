using System.Security.Cryptography;
using System.Text;
using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>One folder of the content on its way into bundles.</summary>
/// <param name="folder">Below the content folder, like "atlas/main".</param>
/// <param name="assets">What earlier jobs have built; only for templates.</param>
internal sealed class Job(string contentFolder, string folder, string outputFolder, AssetIndex assets)
{
    private readonly List<BundleDraft> _bundles = [];

    public string ContentFolder => contentFolder;

    public string Folder => folder;

    public AssetIndex Assets => assets;

    public Report Report { get; } = new();

    public IReadOnlyList<BundleDraft> Bundles => _bundles;

    public BundleDraft AddBundle(string name)
    {
        var bundle = new BundleDraft(name);
        _bundles.Add(bundle);
        return bundle;
    }

    /// <summary>Reports a fault in a template's text, so that the others are still looked at.</summary>
    public void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (TemplateException fault)
        {
            Report.Error(new Place(fault.Place.File, fault.Place.Line), fault.Fault);
        }
    }

    /// <summary>What was made from the same inputs last time, or made now.</summary>
    public byte[] Remember(string name, string inputs, Func<byte[]> make)
    {
        var path = Path.Combine(outputFolder, ".made", folder, name);
        var stamp = MD5.HashData(Encoding.UTF8.GetBytes($"{ToolStamp.Of(typeof(Job))}{inputs}"));
        if (File.Exists(path) && File.ReadAllBytes(path) is var known && known.AsSpan().StartsWith(stamp))
            return known[stamp.Length..];
        var made = make();
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, [.. stamp, .. made]);
        return made;
    }

    /// <summary>The folder's files of one kind, also those of its subfolders.</summary>
    public IEnumerable<SourceFile> Files(string pattern) => SourceFile.All(contentFolder, folder, pattern);
}
