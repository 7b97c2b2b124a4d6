using OrvoGame.Helper;

namespace OrvoGame.World.LootOrb;

/// <summary>Where an orb may come to rest.</summary>
public static class LootOrbPlacement
{
    private const int TilesBeyondMap = 2;
    private const int SpiralLength = 16;
    private const float GoldenAngle = 2.4f;
    private const float OrbGap = 1.3f;

    public static Vector2 CheckOrbPosition(Vector2 pos, int width, int height)
    {
        var tile = MatrixUtil.WorldToTilePos(pos);
        var margin = new Vector2(TilesBeyondMap);
        var within = Vector2.Clamp(tile, -margin, new Vector2(width, height) + margin);
        return within == tile ? pos : MatrixUtil.TileToWorldPos(within);
    }

    /// <summary>
    /// The first place on a spiral about the middle where it hides no other; the middle when all are taken.
    /// </summary>
    public static Vector2 FindRoom(Vector2 middle, List<LootOrbInfo> others)
    {
        for (var turn = 0; turn < SpiralLength; turn++)
        {
            var (sin, cos) = MathF.SinCos(turn * GoldenAngle);
            var place = AvoidDailyTaskPos(middle + new Vector2(cos, sin) * MathF.Sqrt(turn) * OrbGap);
            if (others.TrueForAll(orb => Vector2.Distance(orb.Position, place) > OrbGap / 2))
                return place;
        }
        return middle;
    }

    /// <summary>Off the ship of the daily tasks, to its nearer side.</summary>
    public static Vector2 AvoidDailyTaskPos(Vector2 position)
    {
        var center = Configure.Home.DailyTaskWorldPos.AsVector2();
        var offsets = Configure.Home.DailyTaskWorldOffset;
        var (right, left) = (center.X + offsets[0], center.X + offsets[1]);
        var (top, bottom) = (center.Y + offsets[2], center.Y + offsets[3]);
        if (position.X < left || position.X > right || position.Y < bottom || position.Y > top)
            return position;
        var share = Vector2.Abs(position - center) / Configure.Home.DailyTaskShipSize;
        return share.X > share.Y
            ? position with { X = position.X > center.X ? right : left }
            : position with { Y = position.Y > center.Y ? top : bottom };
    }
}
