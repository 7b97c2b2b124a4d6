namespace OrvoFramework.Core.ObjectPool;

/// <summary>Keeps objects that came back and hands them out again, the longest idle one first.</summary>
public class ObjectPoolEntity<T>(string poolName, Func<T> create, Action<T> spawn, Action<T> recycle, Action<T> dispose)
    : BaseObjectPool(poolName, typeof(T))
    where T : EngineObject
{
    private readonly Queue<T> _objectCacheList = [];

    public override int IdleCount => _objectCacheList.Count;

    public T Spawn()
    {
        var item = TakeIdle() ?? create();
        UsedCount++;
        spawn(item);
        return item;
    }

    /// <summary>To be called once for each object handed out.</summary>
    public void Recycle(T? item)
    {
        if (!item.Exists())
            return;
        UsedCount--;
        _objectCacheList.Enqueue(item);
        recycle(item);
    }

    /// <summary>Objects in use stay with their users.</summary>
    public override void Dispose()
    {
        foreach (var item in _objectCacheList)
            dispose(item);
        _objectCacheList.Clear();
        UsedCount = 0;
    }

    /// <summary>An idle object may have gone with the parent it was left under.</summary>
    private T? TakeIdle()
    {
        while (_objectCacheList.TryDequeue(out var item))
            if (item.Exists())
                return item;
        return null;
    }
}
