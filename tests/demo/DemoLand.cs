namespace Tolvan.Demo;

/// <summary>Land of any size with a few bays and lakes. Its far half is asleep, the last rows lie under fog.</summary>
internal static class DemoLand
{
    private static readonly string[] Growth =
        ["sunbell-1", "sunbell-2", "sunbell-4", "sunbell-6", "egg-1", "egg-3", "egg-5", "crystal-2", "crystal-4", "seed-stump"];

    public static DemoTile[,] Make(int side)
    {
        var tiles = new DemoTile[side, side];
        for (var x = 0; x < side; x++)
            for (var y = 0; y < side; y++)
                if (MathF.Sin(0.7f * x) * MathF.Sin(0.5f * y + 1) > -0.85f)
                    tiles[x, y] = MakeTile(x, y, side);
        return tiles;
    }

    private static DemoTile MakeTile(int x, int y, int side)
    {
        var far = x - y;
        var hasFog = far > side / 2;
        return new DemoTile(
            y > x ? "sand" : "meadow", far > 0 ? Math.Min(1 + far / 4, 5) : 0, hasFog,
            hasFog || (x * 7 + y * 3) % 4 == 0 ? null : Growth[(x * 5 + y * 3) % Growth.Length]);
    }
}
