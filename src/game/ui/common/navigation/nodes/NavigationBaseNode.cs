using OrvoFramework.Core.Event;

namespace OrvoGame.UI;

/// <summary>An entry of the navigation bar.</summary>
public abstract class NavigationBaseNode(SceneObject master) : IDisposable
{
    public SceneObject Master { get; } = master;

    /// <summary>They end with the entry.</summary>
    protected Subscriptions Handlers { get; } = new();

    /// <summary>Once, when all entries are there.</summary>
    public virtual void Check()
    {
    }

    public virtual void OnTick(float deltaTime)
    {
    }

    public virtual void Dispose()
    {
        Handlers.Dispose();
        GC.SuppressFinalize(this);
    }
}
