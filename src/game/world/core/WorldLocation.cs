using OrvoFramework.Core.Base;

namespace OrvoGame.World;

/// <summary>
/// The tiles that something covers, from its anchor towards larger x and y, walked column by column. It equals only
/// itself: compare positions.
/// </summary>
public sealed class WorldLocation(Vector2Int position, Vector2Int size) : BaseObject
{
    public WorldLocation(Vector2Int position)
        : this(position, Vector2Int.One)
    {
    }

    public WorldLocation(WorldLocation location)
        : this(location.Position, location.Size)
    {
    }

    public Vector2Int Position { get; } = position;

    public Vector2Int Size { get; } = size;

    public WorldLocation NewPos(Vector2Int newPosition) => new(newPosition, Size);

    public TileWalk GetEnumerator() => new(Position, Size);

    public void Foreach(Action<Vector2Int> action)
    {
        foreach (var tile in this)
            action(tile);
    }

    /// <summary>False as soon as one tile fails.</summary>
    public bool ForeachFalse(Func<Vector2Int, bool> predicate)
    {
        foreach (var tile in this)
            if (!predicate(tile))
                return false;
        return true;
    }

    public bool Contains(Vector2Int tile) =>
        tile.X >= Position.X && tile.X < Position.X + Size.X && tile.Y >= Position.Y && tile.Y < Position.Y + Size.Y;

    public override string ToString() => $"({Position.X},{Position.Y})-({Size.X}x{Size.Y})";
}
