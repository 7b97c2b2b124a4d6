using OrvoGame.Config.World;
using OrvoGame.Home;

namespace OrvoGame.World.Npc;

/// <summary>What a worker brings the camp, and no other world: points once, power as long as it lives there.</summary>
internal static class NpcRewards
{
    public static void Give(GameWorld world, NpcCfgLine config)
    {
        if (!IsCamp(world))
            return;
        HomeManager.AddDragonPower(config.DragonPower);
        world.AddPoint(config.Point, null, Configure.Exp.From.Npc);
    }

    public static void TakeBack(GameWorld world, NpcCfgLine config)
    {
        if (IsCamp(world))
            HomeManager.AddDragonPower(-config.DragonPower);
    }

    private static bool IsCamp(GameWorld world) => world.WorldIndex == Configure.Map.CAMPSITE_MAP_ID;
}
