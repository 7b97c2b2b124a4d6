namespace Tolvan.Content.Building;

/// <summary>One folder of the content on its way into bundles.</summary>
internal sealed class Job(string contentFolder, string folder)
{
    private readonly List<BundleDraft> _bundles = [];

    public string ContentFolder => contentFolder;

    /// <summary>Below the content folder, like "atlas/main".</summary>
    public string Folder => folder;

    public Report Report { get; } = new();

    public IReadOnlyList<BundleDraft> Bundles => _bundles;

    public BundleDraft AddBundle(string name)
    {
        var bundle = new BundleDraft(name);
        _bundles.Add(bundle);
        return bundle;
    }

    /// <summary>The folder's files of one kind, with the name under which messages speak of them.</summary>
    public IEnumerable<(string Path, string Shown)> Files(string pattern) =>
        Directory.GetFiles(Path.Combine(contentFolder, folder), pattern, SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .Select(path => (path, $"content/{Path.GetRelativePath(contentFolder, path).Replace('\\', '/')}"));
}
