using OrvoGame.Helper;

namespace OrvoGame.World.LootOrb;

/// <summary>Where an orb may come to rest.</summary>
public static class LootOrbPlacement
{
    private const int TilesBeyondMap = 2;
    private const int SpiralLength = 40;
    private const float GoldenAngle = 2.4f;
    private const float SpiralGap = 1.3f;

    /// <summary>Of an orb with its name below.</summary>
    private static readonly Vector2 NamedSize = new(1.65f, 1.9f);

    private static readonly Vector2 BareSize = new(1, 1);

    /// <summary>Where the middle of another would hide the orb or sign at this place.</summary>
    public static Rect Around(Vector2 place, bool isBare = false)
    {
        var gap = isBare ? BareSize : NamedSize;
        return Rect.FromCorners(place - gap, place + gap);
    }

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
    public static Vector2 FindRoom(Vector2 middle, List<Rect> taken)
    {
        for (var turn = 0; turn < SpiralLength; turn++)
        {
            var (sin, cos) = MathF.SinCos(turn * GoldenAngle);
            var place = AvoidHarbour(middle + new Vector2(cos, sin) * MathF.Sqrt(turn) * SpiralGap);
            if (!taken.Exists(area => area.Contains(place)))
                return place;
        }
        return middle;
    }

    /// <summary>Off the ship of the daily tasks, to its nearer side.</summary>
    public static Vector2 AvoidDailyTaskPos(Vector2 position) => Avoid(
        position, Configure.Home.DailyTaskWorldPos.AsVector2(), Configure.Home.DailyTaskWorldOffset,
        Configure.Home.DailyTaskShipSize);

    private static Vector2 AvoidHarbour(Vector2 position)
    {
        var place = AvoidDailyTaskPos(position);
        return WorldHelper.IsCampWorld()
            ? Avoid(
                place, MatrixUtil.TileIndexToWorldPos(Configure.Home.DailyChestPosition),
                Configure.Home.DailyChestWorldOffset, Configure.Home.DailyChestRaftSize)
            : place;
    }

    private static Vector2 Avoid(Vector2 position, Vector2 center, float[] offsets, Vector2 size)
    {
        var (right, left) = (center.X + offsets[0], center.X + offsets[1]);
        var (top, bottom) = (center.Y + offsets[2], center.Y + offsets[3]);
        if (position.X < left || position.X > right || position.Y < bottom || position.Y > top)
            return position;
        var share = Vector2.Abs(position - center) / size;
        return share.X > share.Y
            ? position with { X = position.X > center.X ? right : left }
            : position with { Y = position.Y > center.Y ? top : bottom };
    }
}
