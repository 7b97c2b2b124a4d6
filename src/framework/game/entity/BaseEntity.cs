using OrvoFramework.Core.Base;
using OrvoFramework.Interface;

namespace OrvoFramework.Game;

/// <summary>A long-lived thing of the game, ticked and in the end disposed by its owner.</summary>
public abstract class BaseEntity(string name) : BaseObject, ISubstance, ITick, IDisposable
{
    public string Name { get; protected set; } = name;

    /// <summary>The owner neither ticks nor uses it afterwards.</summary>
    public bool IsAlive { get; protected set; } = true;

    public virtual void Dispose() => IsAlive = false;

    public abstract void Tick(float deltaTime);
}
