namespace OrvoFramework.Core.ObjectPool;

public abstract class BaseObjectPool(string poolName, Type objectType) : IDisposable
{
    public string FullName { get; } = $"{objectType.Name}_{poolName}";

    public string PoolName { get; } = poolName;

    public Type ObjectType { get; } = objectType;

    /// <summary>Handed out and not yet back.</summary>
    public int UsedCount { get; protected set; }

    public abstract int IdleCount { get; }

    public abstract void Dispose();
}
