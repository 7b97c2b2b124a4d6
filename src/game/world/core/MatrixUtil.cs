namespace OrvoGame.Helper;

/// <summary>
/// Between the plane of the world and the skewed tiles: a step along tile x goes right and up, along tile y right and
/// down.
/// </summary>
public static class MatrixUtil
{
    public static readonly Vector2 TileSize = new(2.76f, 1.44f);

    public static readonly Matrix3x2 WorldToTileMatrix =
        new(1.2f / TileSize.X, 0.6f / TileSize.X, 0.6f / TileSize.Y, -1.2f / TileSize.Y, 0, 0);

    public static readonly Matrix3x2 TileToWorldMatrix = new(
        TileSize.X * 0.6666667f, TileSize.Y * 0.33333334f, TileSize.X * 0.33333334f, TileSize.Y * -0.6666667f, 0, 0);

    public static Vector2 WorldToTilePos(Vector2 pos) => Apply(WorldToTileMatrix, pos);

    public static Vector2 TileToWorldPos(Vector2 pos) => Apply(TileToWorldMatrix, pos);

    /// <summary>The tile under a point.</summary>
    public static Vector2Int WorldToTileIndex(Vector2 pos)
    {
        var tile = WorldToTilePos(pos);
        return new Vector2Int((int)MathF.Floor(tile.X), (int)MathF.Floor(tile.Y));
    }

    /// <summary>The corner of a tile. On the way back rounding can put it into the tile beside.</summary>
    public static Vector2 TileIndexToWorldPos(Vector2Int pos) => TileToWorldPos(pos);

    public static Vector2 TileToWorldVector(Vector2 pos) => Apply(TileToWorldMatrix, pos);

    /// <summary>By hand, so that every machine rounds alike and finds the same tile.</summary>
    private static Vector2 Apply(Matrix3x2 matrix, Vector2 pos) =>
        new(matrix.M11 * pos.X + matrix.M21 * pos.Y, matrix.M12 * pos.X + matrix.M22 * pos.Y);
}
