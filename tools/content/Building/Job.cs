using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>One folder of the content on its way into bundles.</summary>
/// <param name="folder">Below the content folder, like "atlas/main".</param>
/// <param name="assets">What earlier jobs have built; only for templates.</param>
internal sealed class Job(string contentFolder, string folder, AssetIndex assets)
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

    /// <summary>The folder's files of one kind, also those of its subfolders.</summary>
    public IEnumerable<SourceFile> Files(string pattern) => SourceFile.All(contentFolder, folder, pattern);
}
