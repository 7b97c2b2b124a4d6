/*
 * Walks the world's tiles once, comparing mist and waking land with the records, then matches the
 * clouds it met with the scene.
 */
using OrvoGame.World;
using OrvoGame.World.Fog;

namespace Tolvan.Play.Rough;

/// <summary>Clouds and dead land are where the record has them.</summary>
internal static class LandAudit
{
    public static IEnumerable<string> Faults(GameWorld world)
    {
        var faults = new List<string>();
        var clouds = new List<FogEntity>();
        var thirsty = world.UnlockSys.GetAllDeadList().ToHashSet();
        foreach (var tile in world.Tiles)
        {
            var cloud = world.GetFogLayer().GetFog(tile);
            if ((cloud?.FogValue ?? 0) != world.GetFogLayerInfo().FogValueList.At(tile))
                faults.Add($"the mist on {tile} isn't as in the record");
            // Land is judged only where no cloud lies: a tile with data must be either thirsty or
            // awake, and both or neither is a fault.
            if (cloud is not null)
                clouds.Add(cloud);
            else if (world.HasData(tile) && thirsty.Contains(tile) == world.UnlockSys.IsAwakePosition(tile))
                faults.Add($"the land on {tile} isn't as in the record");
        }

        return [.. faults, .. Audit.SceneFaults(WorldLayerType.Fog, "Fog<", clouds)];
    }
}
