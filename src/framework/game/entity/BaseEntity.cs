using OrvoFramework.Core.Base;
using OrvoFramework.Interface;

namespace OrvoFramework.Game;

/// <summary>A long-lived thing of the game, ticked and in the end disposed by its owner.</summary>
public abstract class BaseEntity(string name) : BaseObject, ISubstance, ITick, IDisposable
{
    public string Name { get; protected set; } = name;

    /// <summary>Whoever clears it leaves the rest to the owner, who disposes what is dead at its next tick.</summary>
    public bool IsAlive { get; set; } = true;

    public virtual void Dispose() => IsAlive = false;

    public abstract void Tick(float deltaTime);
}
