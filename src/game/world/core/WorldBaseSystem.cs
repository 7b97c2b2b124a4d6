using OrvoFramework.Interface;

namespace OrvoGame.World;

/// <summary>A set of rules that lives as long as its world.</summary>
public abstract class WorldBaseSystem(GameWorld world) : ISubstance, ITick, IDisposable
{
    protected readonly GameWorld _world = world;

    public abstract void Tick(float deltaTime);

    public abstract void Dispose();
}
