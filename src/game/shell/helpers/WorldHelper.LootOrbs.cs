/*
 * Builds the data of a loot orb from a flat list of numbers, and moves a combo's orb away from the
 * merge that made it.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Motion;
using OrvoGame.UI;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Helper;

/// <summary>Making loot orbs.</summary>
public static partial class WorldHelper
{
    /// <param name="paramList">Id, count, id, count.</param>
    public static LootOrbInfo? CreateLootOrbInfo(
        Vector2 worldPos, int[]? paramList, int nameID, LootOrbQuality quality, bool needShowSfx)
    {
        // An odd length would leave an id without a count, and pair[1] below would fail. A list of
        // 5, 2, 7, 1 means two of item 5 and one of item 7.
        if (paramList is not { Length: > 0 } || paramList.Length % 2 != 0)
        {
            OLogger.OError("PushOrb Params Invalid");
            return null;
        }
        var items = paramList.Chunk(2).SelectMany(static pair => LootOrbItemInfo.Many(pair[0], pair[1]));
        return new LootOrbInfo(worldPos, items.ToList(), nameID, quality, needShowSfx);
    }

    /// <summary>A combo's orb steps aside and not down, so that it doesn't hide what was merged.</summary>
    public static void RandomMoveComboLootOrb(LootOrbEntity? loot)
    {
        if (loot is null)
            return;
        var way = RandCircle(0.8f, 1);
        // The larger part of the random way becomes the sideways step and keeps its sign; the
        // smaller becomes the height, made positive. So (0.3, -0.8) turns into (-0.8, 0.3).
        var aside = new Vector3(float.MaxMagnitude(way.X, way.Y), Math.Abs(float.MinMagnitude(way.X, way.Y)), 0);
        var (place, size) = (loot.Position + aside.AsVector2(), LootOrbEntity.Size);
        // Room is made where the orb will come to rest, before it sets out. The place is the
        // middle of the rectangle's lower edge in x and its start in y.
        MapSigns.MakeRoom(new Rect(place.X - size.X / 2, place.Y, size.X, size.Y));
        loot.ExecuteMotion(MotionHelper.Sequence().Move(0.25f, aside, true).Callback(loot.OnMoved).Flush());
    }
}
