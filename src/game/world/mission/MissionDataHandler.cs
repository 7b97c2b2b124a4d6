/*
 * Ends a mission in one of two ways, both starting from a slot of the loaded world. SkipMission
 * only fills the count in exchange for gems; the reward still has to be fetched through
 * CompleteMission, which pushes it onto the map, closes the slot, then shows and reports it.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Element;
using OrvoGame.World.Map;

namespace OrvoGame.World.Mission;

/// <summary>Claims the missions of the loaded world, or finishes them for gems.</summary>
public static class MissionDataHandler
{
    /// <summary>False unless the slot's mission is done.</summary>
    public static bool CompleteMission(int index)
    {
        if (WorldManager.GetWorld() is not { } world || world.MissionSys.GetMission(index) is not { } mission
            || !mission.IsDone())
            return false;
        var reward = world.GetElementLayer().PushElement(
            mission.Reward, world.GetScreenCenterTileIndex(), true, true, null, TextId.MissionReward);
        world.MissionSys.MissionCompleted(index);
        // IDs from 10000 to 39999 earn a star; 40000 no longer does.
        if (mission.ID is >= 10000 and < 40000)
            HomeManager.AddStarCount(1, Configure.Key.From.mission);
        ShowReward(world.GetMap(), reward);
        if (WorldHelper.IsActivityWorld())
            Analyzer.EventActMission.CollectMission(mission.ID);
        else
            Analyzer.ActMission.CollectMission(mission.ID);
        Analyzer.CoreEntity.MissionGain(mission.Reward);
        EventManager.SendGuarded(new WorldMissionCompletedEvent(index, mission.ID));
        return true;
    }

    /// <summary>False, and nothing is paid, when the gems are too few or the mission is done already.</summary>
    public static bool SkipMission(int index)
    {
        // The payment stands last in the chain, so gems are taken only once the mission is known
        // to exist and to be unfinished.
        if (WorldManager.GetWorld()?.MissionSys.GetMission(index) is not { } mission || mission.IsDone()
            || !PlayerManager.CostCurrency(CurrencyType.Gem, mission.Cost))
            return false;
        // Filling the count also sends the state and completion events of MissionInfo.
        mission.FillCollectCount();
        Analyzer.ActGemCost.SkipMission(mission.Cost, mission.ID);
        return true;
    }

    /// <summary>
    /// Without a reward entity the camera stays where it is, but the shake is still started.
    /// </summary>
    private static void ShowReward(MapEntity map, ElementMainEntity? reward)
    {
        if (reward is not null)
        {
            map.MoveTo(reward.Location.Position, 0.2f);
            SfxManager.PlayParticleSfx(
                reward, Configure.Effect.World.StarAppearUris.GetValueOrDefault(reward.ElementID));
        }
        map.StartShake(-Vector2.UnitX, 0.15f, 0.03f);
    }
}
