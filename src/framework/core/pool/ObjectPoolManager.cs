namespace OrvoFramework.Core.ObjectPool;

public static class ObjectPoolManager
{
    private static readonly Dictionary<string, BaseObjectPool> PoolList = [];
    private static SceneObject? _root;

    public static bool Startup()
    {
        PoolList.Clear();
        _root?.DestroyNow();
        _root = new SceneObject("ObjectPool");
        return true;
    }

    public static void Shutdown()
    {
        foreach (var pool in PoolList.Values)
            pool.Dispose();
        PoolList.Clear();
        _root?.DestroyNow();
        _root = null;
    }

    public static BaseObjectPool? FindPool(string name) => PoolList.GetValueOrDefault(name);

    public static T? FindPool<T>(string name)
        where T : BaseObjectPool => FindPool(name) as T;

    /// <summary>Takes the template over, unless there is a pool of that name: then that one is the answer.</summary>
    public static SceneObjectPool? CreateSceneObjectPool(string name, SceneObject template)
    {
        if (FindPool(name) is { } existing)
            return existing as SceneObjectPool;
        template.SetParent(_root);
        var pool = new SceneObjectPool(name, template);
        AddPool(pool);
        return pool;
    }

    /// <summary>Answers with the pool that now has the name: an older one stays.</summary>
    public static BaseObjectPool AddPool(BaseObjectPool pool)
    {
        PoolList.TryAdd(pool.PoolName, pool);
        return PoolList[pool.PoolName];
    }

    public static void DeletePool(string name)
    {
        if (PoolList.Remove(name, out var pool))
            pool.Dispose();
    }

    public static void DeletePool(BaseObjectPool? pool)
    {
        if (pool is not null)
            DeletePool(pool.PoolName);
    }

    public static BaseObjectPool[] GetObjectPoolList() => [.. PoolList.Values];
}
