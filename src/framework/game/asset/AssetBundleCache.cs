namespace OrvoFramework.Game;

/// <summary>A loaded bundle, and how many living copies need it, its own or those of bundles built on it.</summary>
internal sealed class AssetBundleCache(Bundle bundle, AssetBundleCache[] dependencies)
{
    public Bundle Bundle => bundle;

    public int RefCount { get; private set; }

    public void IncRef()
    {
        RefCount++;
        foreach (var dependency in dependencies)
            dependency.IncRef();
    }

    public void DecRef()
    {
        if (RefCount < 1)
            return;
        RefCount--;
        foreach (var dependency in dependencies)
            dependency.DecRef();
    }
}
