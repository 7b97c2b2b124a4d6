using OrvoFramework.Interface;

namespace OrvoGame.World.Npc;

/// <summary>A part of a worker or an enemy, which ticks and goes with it.</summary>
public abstract class NpcBaseModule(BaseNpc master) : ITick, IDisposable
{
    protected BaseNpc Master { get; } = master;

    public virtual void Tick(float deltaTime)
    {
    }

    public virtual void Dispose()
    {
    }
}
