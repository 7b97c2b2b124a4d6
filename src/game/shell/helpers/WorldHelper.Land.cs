/*
 * Picks the tint for a tile, or for all the tiles of a location, from the world's fog and unlock
 * state and the blessing the land still asks for. GetStoneAttachColor decides by state and leaves
 * dead land to CalculateDeadColor, which grades it by blessing; a location is reduced to its
 * neediest tile and graded the same way.
 */
using OrvoGame.World;
using OrvoGame.World.Unlock;

namespace OrvoGame.Helper;

/// <summary>The tints of locked land and of what lies on it: the more blessing it needs, the darker.</summary>
public static partial class WorldHelper
{
    public static Color CalculateDeadColor(Vector2Int position)
    {
        // With no world open or no valid tile there is nothing to grade, so the first colour
        // serves. GetWorldLocationAttachColor relies on this.
        if (WorldManager.GetWorld() is not { } world || position == Configure.InvalidTileIndex)
            return Configure.World.DeadStoneColor[0];
        // The arms are tried in order: 9 gives 1, 10 gives 2, 51 gives 3 and 501 gives 4.
        return Configure.World.DeadStoneColor[world.UnlockSys.GetUnlockBlessing(position) switch
        {
            >= 1 and <= 9 => 1,
            <= 50 => 2,
            <= 500 => 3,
            _ => 4,
        }];
    }

    public static Color GetStoneAttachColor(Vector2Int position)
    {
        var world = WorldManager.GetWorld();
        // Fog goes before the unlock state, except on hedge tiles, which are tinted by their
        // state. Without a world both tests fall through to the first colour.
        if (world?.IsFogPosition(position) == true && !world.IsHedgePosition(position))
            return Configure.World.FogColor;
        return world?.UnlockSys.GetUnlockState(position) switch
        {
            UnlockState.Dead => CalculateDeadColor(position),
            UnlockState.SuperDead => Configure.World.DeadStoneColor[^1],
            _ => Configure.World.DeadStoneColor[0],
        };
    }

    /// <summary>That of the neediest of its tiles.</summary>
    public static Color GetWorldLocationAttachColor(WorldLocation location)
    {
        // Unlike the two methods above, this one needs an open world.
        var land = WorldManager.GetWorld()!.UnlockSys;
        if (land.IsSuperDeadLocation(location))
            return Configure.World.DeadStoneColor[3];
        // Starts from no tile at all; on a tie the earlier tile stays, and if none asks for more
        // than the invalid index does, the first colour results.
        var neediest = Configure.InvalidTileIndex;
        foreach (var tile in location)
            if (land.GetUnlockBlessing(tile) > land.GetUnlockBlessing(neediest))
                neediest = tile;
        return CalculateDeadColor(neediest);
    }
}
