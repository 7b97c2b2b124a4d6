namespace OrvoGame.World;

/// <summary>The tiles of a rectangle for a foreach, column by column, without allocating.</summary>
public struct TileWalk(Vector2Int corner, Vector2Int size)
{
    private readonly int _count = Math.Max(size.X, 0) * Math.Max(size.Y, 0);
    private int _index = -1;

    public readonly Vector2Int Current => corner + new Vector2Int(_index / size.Y, _index % size.Y);

    public readonly TileWalk GetEnumerator() => this;

    public bool MoveNext() => ++_index < _count;
}
