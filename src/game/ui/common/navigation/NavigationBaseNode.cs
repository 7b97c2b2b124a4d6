namespace OrvoGame.UI;

/// <summary>An entry of the navigation bar.</summary>
public abstract class NavigationBaseNode(SceneObject master) : IDisposable
{
    public SceneObject Master { get; } = master;

    /// <summary>Once, when all entries are there.</summary>
    public virtual void Check()
    {
    }

    public virtual void OnTick(float deltaTime)
    {
    }

    public abstract void Dispose();
}
