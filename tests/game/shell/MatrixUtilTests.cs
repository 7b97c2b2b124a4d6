/*
 * Checks the conversion between tile indexes and the skewed world plane, in both directions.
 */
using OrvoGame.Helper;

namespace OrvoGame.Tests;

public class MatrixUtilTests
{
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(1, 0, 1.84f, 0.48f)]
    [InlineData(0, 1, 0.92f, -0.96f)]
    [InlineData(1, 1, 2.76f, -0.48f)]
    public void TilesLieSkewed(int x, int y, float worldX, float worldY)
    {
        // One step in x moves by (1.84, 0.48) and one in y by (0.92, -0.96), so tile (1, 1) lies
        // at their sum, (2.76, -0.48).
        var corner = MatrixUtil.TileIndexToWorldPos(new Vector2Int(x, y));

        Assert.Equal(worldX, corner.X, 1e-5f);
        Assert.Equal(worldY, corner.Y, 1e-5f);
        Assert.Equal(new Vector2Int(x, y), MatrixUtil.WorldToTileIndex(corner));
        // A tenth below x falls into tile x - 1, while a tenth above y stays in y: the position is
        // rounded down, not to the nearest tile.
        var beside = MatrixUtil.TileToWorldPos(new Vector2(x - 0.1f, y + 0.1f));
        Assert.Equal(new Vector2Int(x - 1, y), MatrixUtil.WorldToTileIndex(beside));
    }

    /// <summary>Saves and maps were made with this rounding.</summary>
    [Fact]
    public void TheCornerOfSomeTilesBelongsToTheirNeighbour() => Assert.Equal(
        new Vector2Int(-2, -1),
        MatrixUtil.WorldToTileIndex(MatrixUtil.TileIndexToWorldPos(new Vector2Int(-1, 0))));
}
