using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Data.Instruction;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.World.Npc;

/// <summary>What a worker brings along: strength of its own, and light and points for the camp.</summary>
public static class NpcDataHandler
{
    private static NpcLayer Layer => WorldManager.GetWorld()!.GetNpcLayer();

    /// <summary>To the camp, and no other world: points once, and power for as long as it lives there.</summary>
    internal static void Give(GameWorld world, NpcCfgLine config)
    {
        if (!IsCamp(world))
            return;
        HomeManager.AddDragonPower(config.DragonPower);
        world.AddPoint(config.Point, null);
    }

    internal static void TakeBack(GameWorld world, NpcCfgLine config)
    {
        if (IsCamp(world))
            HomeManager.AddDragonPower(-config.DragonPower);
    }

    /// <summary>The newly hatched are extra eager, the more so while they are few.</summary>
    public static void SetInitNpcEndurance(BaseNpc npc)
    {
        if (npc.Level != 1)
            return;
        // Without the tutorial, the first workers would be spent before a house stands.
        if (!PlayerManager.GetGuideData().OpenGuide
            && WorldManager.GetCamp()?.BuildSys.HouseContainer.HasHouse() == false)
            npc.Work.SetEndurance(ConfigManager.CoreData.maxNpcPower);
        else if (InstructionDataManager.Instance.IsNpcNormalPower())
            npc.Work.SetEndurance(CalculateInitNpcEndurance(npc));
    }

    public static int CalculateInitNpcEndurance(BaseNpc npc) => Layer.GetNpcCount() switch
    {
        <= 3 and var count => 10 - count,
        <= 6 => npc.Info.Endurance + 6,
        _ => npc.Info.Endurance + 5,
    };

    /// <summary>A new worker who tells what it adds to the camp's power.</summary>
    public static BaseNpc? Welcome(int npcID, Vector2 position)
    {
        var power = HomeManager.GetDragonPower();
        var npc = Layer.PushNpc(npcID, position, true);
        ShowPowerGain(npc, power);
        return npc;
    }

    /// <summary>Over a newcomer, before it greets.</summary>
    internal static void ShowPoints(GameWorld world, BaseNpc npc)
    {
        if (IsCamp(world) && npc.Config.Point > 0)
            ToastHelper.ShowNpcPoints(npc.GetTransform(), npc.Actor.Top, npc.Config.Point);
    }

    /// <summary>Over a newcomer, how much the camp's power has grown.</summary>
    public static void ShowPowerGain(BaseNpc? npc, int powerBefore)
    {
        if (npc is null)
            return;
        var gain = HomeManager.GetDragonPower() - powerBefore;
        var overItsGreeting = new Vector2(0, npc.Actor.Height * 1.5f + 0.9f);
        ToastHelper.ShowNpcDragonScene(npc.GetTransform(), overItsGreeting, $"+{gain}", 1.5f);
    }

    private static bool IsCamp(GameWorld world) => world.WorldIndex == Configure.Map.CAMPSITE_MAP_ID;
}
