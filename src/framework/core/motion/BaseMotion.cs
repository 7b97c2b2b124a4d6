using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Motion;

/// <summary>Something that happens to a scene object, at once or over time. It can run again after its end.</summary>
public abstract class BaseMotion : BaseObject
{
    /// <summary>Set before the motion is entered.</summary>
    public SceneObject Master { get; internal set; } = null!;

    /// <summary>A motion that takes time clears this when it is entered.</summary>
    public bool IsEnd { get; protected set; } = true;

    public abstract void Enter();

    public virtual void Tick(float deltaTime)
    {
    }

    public virtual void Exit()
    {
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop() => IsEnd = true;
}
