using OrvoFramework.Core.Base;
using OrvoFramework.Interface;

namespace OrvoGame.World;

/// <summary>All entities of one kind in a world.</summary>
public abstract class WorldBaseLayer(WorldLayerType layerType, GameWorld world) : ISubstance, ITick, IDisposable
{
    protected readonly GameWorld _world = world;
    protected readonly ListEx<WorldBaseEntity> _entityList = [];

    /// <summary>Makes the entities from the record.</summary>
    public abstract void Generate();

    /// <summary>Before a save: the record gets what isn't kept current anyway.</summary>
    public virtual void Archive()
    {
    }

    public virtual void Tick(float deltaTime) => _entityList.Foreach(TickEntity, deltaTime);

    public virtual void Dispose()
    {
        _entityList.Foreach(WorldFactory.DeleteEntity);
        _entityList.Clear();
    }

    /// <summary>On the map, unless a layer asks for more.</summary>
    public virtual bool IsValidPosition(Vector2Int position) => _world.IsValidPosition(position);

    public virtual bool IsValidLocation(WorldLocation location) => location.ForeachFalse(IsValidPosition);

    /// <summary>True when the tap is used up.</summary>
    public virtual bool OnTileClick(Vector2Int position) => false;

    /// <summary>Rows further down are nearer; within a row, tiles further left.</summary>
    public float GetZOrder(Vector2Int position) => position.Y / -25f + 8 + position.X / 5000f;

    public Vector2 GetWorldPosition(Vector2Int position) => _world.GetTileWorldPosWithIndex(position);

    public Vector2Int GetTileIndexWithWorldPos(Vector2 worldPos) => _world.GetTileIndexWithWorldPos(worldPos);

    public Vector2Int GetTileIndexWithScreenPos(Vector2 screenPos) => _world.GetTileIndexWithScreenPos(screenPos);

    public GameWorld GetWorld() => _world;

    public SceneObject GetMapLayer(WorldLayerType type) => _world.GetMapLayer(type);

    public SceneObject GetTransform() => _world.GetMapLayer(layerType);

    /// <summary>An entity that an earlier one removed is still in the list during this walk.</summary>
    private static void TickEntity(WorldBaseEntity entity, float deltaTime)
    {
        if (entity.IsAlive)
            entity.Tick(deltaTime);
    }
}
