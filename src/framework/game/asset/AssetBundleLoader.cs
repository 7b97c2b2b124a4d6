/*
 * Turns bundle paths into cached AssetBundleCache entries, using the manifest read by Startup to
 * learn what each bundle depends on. LoadSync does the real work: it loads the dependencies
 * through itself, then the bundle, and caches the result. LoadAsync waits for the reads in a
 * coroutine and then calls LoadSync, so both ways fill the same cache. Startup must succeed first;
 * without a manifest nothing uncached loads.
 */
using System.Collections;
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Core.Log;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>Loads each bundle of the manifest once, after the bundles it needs. Paths are lower-case.</summary>
internal sealed class AssetBundleLoader
{
    private readonly Dictionary<string, AssetBundleCache> _assetCacheList = [];
    /// <summary>
    /// An entry exists while a background load of that path runs, and holds the callbacks of those
    /// who asked meanwhile.
    /// </summary>
    private readonly Dictionary<string, List<Action<bool>?>> _assetLoadCallbackList = [];
    private Manifest? _manifest;

    public bool Startup()
    {
        var path = PathHelper.GetAssetFullPath(Manifest.FileName);
        var bundle = Host.Bundles.Load(path);
        _manifest = bundle?.Find<Manifest>(Manifest.FileName);
        // Only the manifest object is needed from here on, so its bundle does not enter the cache.
        bundle?.Unload();
        if (_manifest is null)
            OLogger.OError($"LoadAssetBundleManifest Failed : {path}");
        return _manifest is not null;
    }

    public void Shutdown()
    {
        foreach (var (path, cache) in _assetCacheList)
            if (cache.RefCount > 0)
                OLogger.OWarning($"{path} : RefCount {cache.RefCount}");
        _manifest = null;
        _assetCacheList.Clear();
        _assetLoadCallbackList.Clear();
        Host.Bundles.UnloadAll();
    }

    public bool IsLoaded(string assetPath) => _assetCacheList.ContainsKey(assetPath);

    /// <summary>Begins to read them side by side.</summary>
    public void Prefetch(IEnumerable<string> assetPaths)
    {
        foreach (var assetPath in assetPaths)
            if (!IsLoaded(assetPath))
                Host.Bundles.Request(PathHelper.GetAssetFullPath(assetPath));
    }

    /// <summary>At once, also while it is still on its way. Null when the manifest or the file lacks.</summary>
    public AssetBundleCache? LoadSync(string assetPath)
    {
        if (_assetCacheList.TryGetValue(assetPath, out var cache))
            return cache;
        if (_manifest is null || !_manifest.Contains(assetPath))
            return null;
        Prefetch([.. _manifest.DependenciesOf(assetPath), assetPath]);
        // The recursion ends at bundles that are cached or need no others, so the manifest must
        // hold no cycle. A dependency that fails to load is left out, and the bundle is cached
        // without it.
        var dependencies = _manifest.DependenciesOf(assetPath).Select(LoadSync).OfType<AssetBundleCache>().ToArray();
        if (Host.Bundles.Load(PathHelper.GetAssetFullPath(assetPath)) is not { } bundle)
        {
            LogFailure(assetPath);
            return null;
        }
        foreach (var asset in bundle.Repeated)
            LogRepeated(asset);
        cache = new AssetBundleCache(bundle, dependencies);
        _assetCacheList.Add(assetPath, cache);
        return cache;
    }

    /// <summary>Calls back with false when the bundle, or one that it needs, cannot be had.</summary>
    public void LoadAsync(string assetPath, Action<bool>? callback)
    {
        if (IsLoaded(assetPath))
            callback?.Invoke(true);
        else if (_manifest is null || !_manifest.Contains(assetPath))
            callback?.Invoke(false);
        else if (_assetLoadCallbackList.TryGetValue(assetPath, out var waiting))
            waiting.Add(callback);
        else
        {
            // The entry goes in before the task is added, since LoadInBackground ends by removing
            // it.
            _assetLoadCallbackList.Add(assetPath, [callback]);
            TaskManager.AddTask(LoadInBackground(assetPath, _manifest.DependenciesOf(assetPath)));
        }
    }

    public void DeleteUnusedAsset()
    {
        foreach (var (path, cache) in _assetCacheList)
        {
            if (cache.RefCount > 0)
                continue;
            cache.Bundle.Unload();
            // A Dictionary allows Remove while it is enumerated. A bundle that others with living
            // copies build on has a count above 0 through IncRef, so it stays.
            _assetCacheList.Remove(path);
        }
    }

    private static void LogFailure(string assetPath) => OLogger.OError($"Load AssetBundle : {assetPath} Failed");

    private static void LogRepeated(Asset asset)
    {
        var name = asset.Name.ToLowerInvariant();
        if (asset is Template)
            OLogger.OError($"Repeat Asset : {name}");
        else
            OLogger.OWarning($"Repeat Asset : {name}_{asset.GetType().Name.ToLowerInvariant()}");
    }

    private IEnumerator LoadInBackground(string assetPath, IEnumerable<string> dependencies)
    {
        // ToArray makes every request before the first yield, so the reads overlap; a lazy query
        // would make each request only after the previous one had finished.
        var requests = dependencies.Append(assetPath).Where(path => !IsLoaded(path))
            .Select(path => (Path: path, Request: Host.Bundles.Request(PathHelper.GetAssetFullPath(path)))).ToArray();
        var isComplete = true;
        foreach (var (path, request) in requests)
        {
            yield return request;
            if (request.Bundle is not null)
                continue;
            LogFailure(path);
            isComplete = false;
        }
        isComplete = isComplete && LoadSync(assetPath) is not null;
        // The list leaves the dictionary before the callbacks run, so one of them may ask for the
        // same path again. After Shutdown the entry is gone and nobody is called.
        if (!_assetLoadCallbackList.Remove(assetPath, out var waiting))
            yield break;
        foreach (var callback in waiting)
            Guard.Run(() => callback?.Invoke(isComplete));
    }
}
