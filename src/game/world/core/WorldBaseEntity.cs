using OrvoFramework.Game;

namespace OrvoGame.World;

/// <param name="isPooled">The scene object outlives the entity: the factory takes it back.</param>
public abstract class WorldBaseEntity(string name, SceneObject? trans, bool isPooled = false)
    : GameEntity(name, trans, isPooled)
{
    /// <summary>False while it is off its place, as an element in the hand.</summary>
    public bool IsAttachLayer { get; set; }

    public override void Tick(float deltaTime)
    {
    }

    public virtual void OnDamage(WorldDamageData data)
    {
    }

    public virtual void OnOffline(long seconds)
    {
    }

    public virtual void OnClick()
    {
    }

    public virtual void OnDoubleClick()
    {
    }
}
