namespace Tolvan.Engine;

/// <summary>The bundles that are loaded or on their way. A file is read once however many ask for it.</summary>
public sealed class Bundles : IAssetFinder
{
    private readonly Dictionary<string, Bundle> _byPath = [];
    private readonly Dictionary<string, Bundle> _byName = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, BundleRequest> _requests = [];

    public IReadOnlyCollection<Bundle> Loaded => _byPath.Values;

    /// <summary>At once, also when it is still on its way. Null when the file is missing or broken.</summary>
    public Bundle? Load(string path) => Request(path).Finish();

    /// <summary>Reads and unpacks on another thread; a routine can wait for it.</summary>
    public BundleRequest Request(string path)
    {
        Host.MainThread.Demand();
        if (_byPath.TryGetValue(path, out var bundle))
            return new BundleRequest(bundle);
        if (!_requests.TryGetValue(path, out var request))
            _requests.Add(path, request = new BundleRequest(path));
        return request;
    }

    public Asset? Find(string bundle, string name, Type type) =>
        _byName.TryGetValue(bundle, out var found) ? found.Find(name, type) : null;

    public void UnloadAll()
    {
        foreach (var request in _requests.Values.ToArray())
            request.Finish();
        foreach (var bundle in _byPath.Values.ToArray())
            bundle.Unload();
    }

    internal void Take(string path, Bundle? bundle)
    {
        _requests.Remove(path);
        if (bundle is null)
            return;
        _byPath.Add(path, bundle);
        _byName[bundle.Name] = bundle;
    }

    internal void Forget(Bundle bundle)
    {
        _byPath.Remove(bundle.Path);
        if (_byName.GetValueOrDefault(bundle.Name) == bundle)
            _byName.Remove(bundle.Name);
    }
}
