/*
 * Carries a world's points and their change; the tile may be null, so listeners must check it.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class WorldPointChangedEvent(int worldIndex, int point, int changeValue, Vector2Int? tilePos) : BaseEvent
{
    public int WorldIndex { get; } = worldIndex;
    public int Point { get; } = point;
    public int ChangeValue { get; } = changeValue;
    public Vector2Int? TilePos { get; } = tilePos;
}
