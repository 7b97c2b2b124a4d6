using OrvoGame.Helper;

namespace Tolvan.Demo;

/// <summary>
/// A camp of any size: 40 x 40 tiles are about 10,000 sprites. It has a few bays and lakes; its far half is asleep, the
/// last rows lie under fog, and some things are grey because nobody has earned them yet.
/// </summary>
public sealed class DemoMap
{
    private static readonly string[] Growth =
        ["sunbell-1", "sunbell-2", "sunbell-4", "sunbell-6", "egg-1", "egg-3", "egg-5", "crystal-2", "crystal-4", "seed-stump"];

    private readonly int _side;
    private readonly TileMap _tiles;

    /// <param name="parent">The top of the scene if there is none.</param>
    public DemoMap(int side = 40, SceneObject? parent = null)
    {
        _side = side;
        var tiles = new DemoTile[side, side];
        for (var x = 0; x < side; x++)
            for (var y = 0; y < side; y++)
                if (MathF.Sin(0.7f * x) * MathF.Sin(0.5f * y + 1) > -0.85f)
                    tiles[x, y] = MakeTile(x, y);
        _tiles = new TileMap(tiles, parent);
    }

    /// <summary>Those that can be moved.</summary>
    public Dictionary<Vector2Int, SceneObject> Things => _tiles.Things;

    public Vector2 Center => MatrixUtil.TileToWorldPos(new Vector2(_side / 2f));

    public static Vector3 PlaceOn(Vector2Int tile) => TileMap.PlaceOn(new Vector2(tile.X, tile.Y));

    /// <summary>Neither water nor asleep.</summary>
    public bool IsAwake(Vector2Int tile) => HasLand(tile.X, tile.Y) && tile.X <= tile.Y;

    public bool HasLand(int x, int y) => _tiles.HasLand(x, y);

    /// <summary>Water under and around the land.</summary>
    public DemoMap AddSea()
    {
        var low = MatrixUtil.TileToWorldPos(new Vector2(0, _side));
        var high = MatrixUtil.TileToWorldPos(new Vector2(_side, 0));
        for (var x = -10f; x < 2.8f * _side + 10; x += 4.8f)
            for (var y = low.Y - 15; y < high.Y + 15; y += 4.8f)
                _tiles.AddGround("water", new Vector3(x, y, 100));
        return this;
    }

    private DemoTile MakeTile(int x, int y)
    {
        var far = x - y;
        var hasFog = far > _side / 2;
        return new DemoTile(
            y > x ? "sand" : "meadow", far > 0 ? Math.Min(1 + far / 4, 5) : 0, hasFog,
            hasFog || (x * 7 + y * 3) % 4 == 0 ? null : Growth[(x * 5 + y * 3) % Growth.Length],
            IsUnearned: (x + 2 * y) % 13 == 0);
    }
}
