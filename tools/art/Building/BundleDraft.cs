using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>A bundle while it is filled.</summary>
internal sealed class BundleDraft(string name)
{
    private readonly BundleWriter _writer = new(name);
    private readonly List<ListedAsset> _assets = [];

    public string Name => name;

    /// <summary>Bundles that must be loaded with this one.</summary>
    public SortedSet<string> Needs { get; } = new(StringComparer.Ordinal);

    /// <param name="isBorrowed">Has its home in another bundle, so a short name means that one.</param>
    public void Add(Asset asset, bool isBorrowed = false)
    {
        _writer.Add(asset);
        _assets.Add(new ListedAsset(asset.GetType().Name, asset.Name, isBorrowed));
        if (asset is Font { Alias.Length: > 0 } font)
            _assets.Add(new ListedAsset(nameof(Font), font.Alias, IsBorrowed: true));
    }

    /// <summary>It gives out these sprites of another bundle as if they were its own.</summary>
    public void AddLoan(string lender, IEnumerable<string> sprites)
    {
        _writer.Add(new Loan(lender));
        _assets.AddRange(sprites.Select(sprite => new ListedAsset(nameof(Sprite), sprite, IsBorrowed: true)));
        Needs.Add(lender);
    }

    public void AddTemplate(string template, string xml)
    {
        _writer.AddTemplate(template, xml);
        _assets.Add(new ListedAsset(nameof(Template), template, IsBorrowed: false));
    }

    public void AddClips(string set, string xml)
    {
        _writer.AddClips(set, xml);
        _assets.Add(new ListedAsset(nameof(ClipSet), set, IsBorrowed: false));
    }

    public BundleRecord Write(string outputFolder)
    {
        _writer.Write(Path.Combine(outputFolder, name));
        return new BundleRecord(name, [.. Needs], _assets);
    }
}
