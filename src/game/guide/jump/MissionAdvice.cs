using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using static OrvoGame.World.Mission.MissionType;

namespace OrvoGame.Helper;

/// <summary>Finds with whom or what in the loaded world a mission can be got on with at once.</summary>
internal static class MissionAdvice
{
    private const int LargeMerge = 5;

    /// <summary>
    /// One of as many equals as the mission needs: the largest where size counts, else where they lie nearest to the
    /// view.
    /// </summary>
    public static ElementMainEntity? FindThing(MissionInfo mission, GameWorld world)
    {
        var view = world.GetScreenCenterToWorldPosition();
        var groups =
            from thing in world.GetElementLayer().Matcher.All()
            orderby DistanceToView(thing)
            group thing by thing.TypeID into kind
            let needed = CountNeeded(kind.First(), mission)
            where needed > 0 && kind.Count() >= needed
            select kind.Take(needed).ToArray();
        return groups
            .OrderByDescending(group => CountsSize(mission) ? group[0].Level : 0)
            .ThenBy(group => DistanceToView(group[^1]))
            .FirstOrDefault()?[0];

        float DistanceToView(ElementMainEntity thing) => Vector2.DistanceSquared(thing.Position, view);
    }

    /// <summary>A worker of whom there are enough to merge.</summary>
    public static BaseNpc? FindWorker(MissionInfo mission, GameWorld world) => world.GetNpcLayer().GetNpcList()
        .Where(npc => !npc.IsMerging && npc.Config.Merge is { } merge
            && (mission.Type == MergeAnyNpc || BringsWorker(merge.GetItemList(), mission)))
        .GroupBy(static npc => npc.NpcID)
        .FirstOrDefault(static kind => kind.Count() >= MergeYield.SmallestGroup)?.First();

    private static bool CountsSize(MissionInfo mission) =>
        mission.Type is GetRes or HaveElement or HadElement or UnlockStone or HaveUnlockStone;

    /// <summary>0 for what doesn't help at all.</summary>
    private static int CountNeeded(ElementMainEntity thing, MissionInfo mission) => (mission.Type, thing.Kind) switch
    {
        (MergeAnyElement, _) => SmallestMerge(thing),
        (MergeAnyFiveElement, _) when SmallestMerge(thing) > 0 => LargeMerge,
        (HaveElement or HadElement, _) when GrowsInto(thing, mission.ParamID) => SmallestMerge(thing),
        (GetNpcWithLevel, _) when BringsWorker(thing.Cfg.Merge?.Items ?? [], mission) => SmallestMerge(thing),
        (CollectWorkAny, _) when thing.Fission?.GetCollect() is not null => 1,
        (OpenAnyBox, ElementKind.Box) when ElementBoxHandler.IsFree(thing) => 1,
        (UnlockStone or HaveUnlockStone, ElementKind.BlessingOrb)
            when thing.GetWorld().UnlockSys.GetAllDeadList().Count > 0 => 1,
        (GetRes, ElementKind.Wood or ElementKind.WoodPile) when CanTake(CurrencyType.Wood, mission) => 1,
        (GetRes, ElementKind.Coin or ElementKind.CoinPile) when CanTake(CurrencyType.Coin, mission) => 1,
        (GetRes, ElementKind.Gem or ElementKind.GemPile) when CanTake(CurrencyType.Gem, mission) => 1,
        _ => 0,
    };

    private static int SmallestMerge(ElementMainEntity thing) =>
        !thing.IsState(ElementState.Merge | ElementState.Moved) ? 0
        : thing.Kind == ElementKind.Egg && PlayerManager.SettingSys.IsMergeFive() ? LargeMerge
        : MergeYield.SmallestGroup;

    private static bool GrowsInto(ElementMainEntity thing, int id) => ConfigManager.Element[id] is { ChainID: > 0 } goal
        && goal.ChainID == thing.ChainID && goal.Level > thing.Level;

    private static bool BringsWorker(IEnumerable<WeightItem> results, MissionInfo mission) =>
        mission.Type == GetNpcWithLevel
        && results.Any(item => ConfigManager.Npc[item.ID]?.Level == mission.ParamID);

    private static bool CanTake(CurrencyType currency, MissionInfo mission) =>
        mission.ParamID == (int)currency && PlayerManager.GetCurrencyCapacity(currency) > 0;
}
