/*
 * Keeps what BundleReader has read from one file and finds it by type and name. The constructor
 * fills one index per concrete type; Find looks there and, for sprites, goes on to the bundles
 * named by this one's loans. Unload marks the assets destroyed, frees the pages and closes the
 * file, after which nothing is found any more.
 */
using Microsoft.Win32.SafeHandles;

namespace Tolvan.Engine;

/// <summary>The assets of one file, loaded and thrown away together.</summary>
public sealed class Bundle
{
    private readonly Dictionary<Type, Dictionary<string, Asset>> _index = [];
    private readonly List<Asset> _assets;
    private readonly List<Asset> _repeated = [];
    private readonly IReadOnlyList<TexturePage> _pages;
    private readonly string[] _lenders;
    /// <summary>
    /// Owned from construction on. It must stay open until Unload, since the pages unpack their
    /// pixels through it.
    /// </summary>
    private readonly SafeFileHandle _file;

    internal Bundle(string name, string path, SafeFileHandle file, List<Asset> assets, IReadOnlyList<TexturePage> pages)
    {
        Name = name;
        Path = path;
        _file = file;
        _assets = assets;
        _pages = pages;
        // Cutting the bundle's own name off its path leaves the folder: "data/atlas/main" with the
        // name "atlas/main" gives "data/", which goes before each loan's name.
        _lenders = [.. All<Loan>().Select(loan => path[..^name.Length] + loan.Name)];
        foreach (var asset in assets)
        {
            var names = IndexOf(asset.GetType());
            if (!names.TryAdd(asset.Name, asset))
                _repeated.Add(asset);
            // An alias is a second key to the same font and gives way to a name already taken.
            if (asset is Font { Alias.Length: > 0 } font)
                names.TryAdd(font.Alias, font);
        }
    }

    /// <summary>Its path below the data folder, like "atlas/icon/icon".</summary>
    public string Name { get; }

    public string Path { get; }

    public bool IsLoaded { get; private set; } = true;

    public IReadOnlyList<Asset> Assets => _assets;

    /// <summary>Those that can't be found: an earlier one of their kind has the name.</summary>
    public IReadOnlyList<Asset> Repeated => _repeated;

    public IReadOnlyList<TexturePage> Pages => _pages;

    public IEnumerable<T> All<T>()
        where T : Asset => _assets.OfType<T>();

    /// <summary>By name in any case.</summary>
    public T? Find<T>(string name)
        where T : Asset => (T?)Find(name, typeof(T));

    public Asset? Find(string name, Type type)
    {
        Host.MainThread.Demand();
        // Assets are filed under their exact class, so asking for a base class finds nothing.
        return IndexOf(type).GetValueOrDefault(name) ?? (type == typeof(Sprite) ? Borrow(name) : null);
    }

    /// <summary>Gives up everything that came from it; whoever still holds some finds it destroyed.</summary>
    public void Unload()
    {
        if (!IsLoaded)
            return;
        // Set before the rest, so that a repeated Unload returns at once and Borrow loads no
        // lender for a bundle that is gone.
        IsLoaded = false;
        foreach (var asset in _assets)
            asset.IsDestroyed = true;
        foreach (var page in _pages)
            page.Destroy();
        _assets.Clear();
        _index.Clear();
        _file.Dispose();
        Host.Bundles.Forget(this);
    }

    private Sprite? Borrow(string name)
    {
        foreach (var lender in _lenders)
            if (IsLoaded && Host.Bundles.Load(lender)?.Find<Sprite>(name) is { } sprite)
                return sprite;
        return null;
    }

    private Dictionary<string, Asset> IndexOf(Type type)
    {
        if (!_index.TryGetValue(type, out var names))
            _index.Add(type, names = new Dictionary<string, Asset>(StringComparer.OrdinalIgnoreCase));
        return names;
    }
}
