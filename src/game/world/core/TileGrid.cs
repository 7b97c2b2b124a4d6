namespace OrvoGame.World;

/// <summary>Grids that hold something per tile, indexed [x, y].</summary>
public static class TileGrid
{
    /// <summary>The steps to the four tiles that share an edge with a tile.</summary>
    public static readonly Vector2Int[] Sides = [new(-1, 0), new(1, 0), new(0, 1), new(0, -1)];

    /// <summary>Zero or null off the grid.</summary>
    public static T? At<T>(this T[,]? grid, Vector2Int tile) =>
        grid is not null && (uint)tile.X < grid.GetLength(0) && (uint)tile.Y < grid.GetLength(1)
            ? grid[tile.X, tile.Y]
            : default;

    public static bool HasSize<T>(this T[,]? grid, int width, int height) =>
        grid is not null && grid.GetLength(0) == width && grid.GetLength(1) == height;
}
