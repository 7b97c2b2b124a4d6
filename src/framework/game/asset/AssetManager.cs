using OrvoFramework.Core.Log;

namespace OrvoFramework.Game;

/// <summary>
/// Gives out what the bundles hold. A scene object is a copy of its template and comes back through
/// <see cref="DeleteAsset"/>; everything else is shared. Callbacks come on the main thread, inside the call when
/// there is nothing to wait for.
/// </summary>
public static class AssetManager
{
    private static readonly Dictionary<int, AssetBundleCache> CopyList = [];
    private static AssetBundleLoader _loader = new();

    public static bool Startup()
    {
        CopyList.Clear();
        _loader = new AssetBundleLoader();
        return _loader.Startup();
    }

    public static void Shutdown()
    {
        CopyList.Clear();
        _loader.Shutdown();
    }

    public static bool AssetCacheExisted(string assetPath) => _loader.IsLoaded(assetPath.ToLowerInvariant());

    /// <summary>Begins to read bundles that will soon be asked for, side by side.</summary>
    public static void Prefetch(IEnumerable<string> assetPaths) => _loader.Prefetch(assetPaths);

    /// <summary>Loads a bundle and all it needs.</summary>
    public static void PreloadedAsset(string assetPath, Action<bool>? callback = null) =>
        _loader.LoadAsync(assetPath.ToLowerInvariant(), callback);

    public static void CreateAssetAsync<T>(AssetUri uri, Action<T?>? callback = null)
        where T : Asset => CreateAsync(uri, CreateAssetSync<T>, callback);

    public static T? CreateAssetSync<T>(AssetUri uri)
        where T : Asset => Create(uri, static (cache, name) => cache.Bundle.Find<T>(name));

    public static void CreateTemplateAsync(AssetUri uri, Action<SceneObject?>? callback = null) =>
        CreateAsync(uri, CreateTemplateSync, callback);

    /// <summary>A new object at the top of the scene.</summary>
    public static SceneObject? CreateTemplateSync(AssetUri uri) => Create(uri, static (cache, name) =>
    {
        var copy = cache.Bundle.Find<Template>(name)?.Create();
        if (copy is null)
            return null;
        cache.IncRef();
        CopyList.Add(copy.Id, cache);
        return copy;
    });

    public static void CreateDataAsync(AssetUri uri, Action<byte[]?>? callback = null) =>
        CreateAsync(uri, CreateDataSync, callback);

    public static byte[]? CreateDataSync(AssetUri uri) => CreateAssetSync<RawData>(uri)?.Bytes.ToArray();

    /// <summary>Destroys any scene object at the end of the frame; bundles forget the copies in it at once.</summary>
    public static void DeleteAsset(SceneObject? asset)
    {
        if (asset is null)
            return;
        Release(asset);
        asset.Destroy();
    }

    /// <summary>Unloads the bundles without living copies, also those whose pictures are still shown.</summary>
    public static void DeleteUnusedAsset() => _loader.DeleteUnusedAsset();

    private static void Release(SceneObject item)
    {
        if (CopyList.Remove(item.Id, out var cache))
            cache.DecRef();
        for (var i = 0; i < item.ChildCount; i++)
            Release(item.Child(i));
    }

    private static void CreateAsync<T>(AssetUri uri, Func<AssetUri, T?> create, Action<T?>? callback)
        where T : class =>
        _loader.LoadAsync(uri.AssetPath, callback is null ? null : isLoaded => callback(isLoaded ? create(uri) : null));

    private static T? Create<T>(AssetUri uri, Func<AssetBundleCache, string, T?> create)
        where T : class
    {
        if (_loader.LoadSync(uri.AssetPath) is not { } cache)
            return null;
        var asset = create(cache, uri.AssetName);
        if (asset is null)
            OLogger.OError($"Can't Create Asset : {uri}");
        return asset;
    }
}
