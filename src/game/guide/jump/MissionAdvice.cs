using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using static OrvoGame.World.Mission.MissionType;

namespace OrvoGame.Helper;

/// <summary>Finds with whom or what in the loaded world a mission can be got on with at once.</summary>
internal static class MissionAdvice
{
    /// <summary>
    /// One of as many equals as the mission needs: the largest where size counts, else where they lie nearest to the
    /// view. Without those, one that sleeping equals make enough.
    /// </summary>
    public static ElementMainEntity? FindThing(MissionInfo mission, GameWorld world)
    {
        var view = world.GetScreenCenterToWorldPosition();
        var layer = world.GetElementLayer();
        var groups =
            (from thing in layer.Matcher.All()
            where CountNeeded(thing, mission) > 0
            orderby DistanceToView(thing)
            group thing by thing.TypeID into kind
            select (Things: kind.ToList(), Needed: CountNeeded(kind.First(), mission))).ToList();
        return groups
            .Where(static group => group.Things.Count >= group.Needed)
            .OrderByDescending(group => GetSize(group.Things[0], mission))
            .ThenBy(group => DistanceToView(group.Things[group.Needed - 1]))
            .Concat(groups.Where(group => layer.MergeController.CanMerge(group.Things, group.Needed)))
            .FirstOrDefault().Things?[0];

        float DistanceToView(ElementMainEntity thing) => Vector2.DistanceSquared(thing.Position, view);
    }

    /// <summary>A worker of whom there are enough to merge.</summary>
    public static BaseNpc? FindWorker(MissionInfo mission, GameWorld world) => world.GetNpcLayer().GetNpcList()
        .Where(npc => !npc.IsMerging && npc.Config.Merge is { } merge
            && (mission.Type == MergeAnyNpc || BringsWorker(merge.GetItemList(), mission)))
        .GroupBy(static npc => npc.NpcID)
        .FirstOrDefault(static kind => kind.Count() >= MergeYield.SmallestGroup)?.First();

    /// <summary>A bubble that holds what the mission needs, or the rest of it.</summary>
    public static LootOrbEntity? FindOrb(MissionInfo mission, GameWorld world) =>
        world.GetLootOrbLayer().GetLootOrbList().Find(orb => orb.Info.ItemList
            .GroupBy(static item => ConfigManager.Element[item.ID])
            .Any(kind => kind.Key is { } thing && CountNeeded(thing, mission) is > 0 and var needed
                && kind.Count() + world.GetElementLayer().Matcher.WithTypeID(thing.TypeID).Count >= needed));

    /// <summary>No more can be held of what the mission wants picked up: it is left lying, on the isles, too.</summary>
    public static bool IsFull(MissionInfo mission) =>
        mission.Type == GetRes && PlayerManager.GetCurrencyCapacity((CurrencyType)mission.ParamID) == 0;

    /// <summary>
    /// 0 where it doesn't count, and for stores, whose taps come after what lies about. Less for what a tap uses up,
    /// where a tap should show its equals.
    /// </summary>
    private static int GetSize(ElementMainEntity thing, MissionInfo mission) => mission.Type switch
    {
        MergeAnyElement or MergeAnyFiveElement when thing.Kind is not (ElementKind.Normal or ElementKind.Egg) => -1,
        GetRes when thing.Kind is ElementKind.BuildCoin or ElementKind.BuildWood => 0,
        GetRes or HaveElement or HadElement or HaveUnlockStone => thing.Level,
        _ => 0,
    };

    /// <summary>0 for what doesn't help at all.</summary>
    private static int CountNeeded(ElementMainEntity thing, MissionInfo mission) => (mission.Type, thing.Kind) switch
    {
        (CollectWorkAny, _) when thing.Fission?.GetCollect() is not null
            && thing.GetWorld().GetNpcLayer().GetTotalEndurance() > 0 => 1,
        (GetRes, ElementKind.BuildWood) when HasTaps(thing) && CanTake(CurrencyType.Wood, mission) => 1,
        (GetRes, ElementKind.BuildCoin) when HasTaps(thing) && CanTake(CurrencyType.Coin, mission) => 1,
        _ => CountNeeded(thing.Cfg, mission),
    };

    private static int CountNeeded(ElementCfgLine thing, MissionInfo mission) => (mission.Type, thing.Kind) switch
    {
        (MergeAnyElement, _) => SmallestMerge(thing),
        (MergeAnyFiveElement, _) when SmallestMerge(thing) > 0 => MergeYield.LargeGroup,
        (HaveElement or HadElement, _) when GrowsInto(thing, mission.ParamID) => SmallestMerge(thing),
        (GetNpcWithLevel, _) when BringsWorker(thing.Merge?.Items ?? [], mission) => SmallestMerge(thing),
        (OpenAnyBox, ElementKind.Box) when ElementBoxHandler.IsFree(thing) => 1,
        (HaveUnlockStone, ElementKind.BlessingOrb) when WorldManager.GetWorld()!.UnlockSys.HasLandToWake => 1,
        (GetRes, ElementKind.Wood or ElementKind.WoodPile) when CanTake(CurrencyType.Wood, mission) => 1,
        (GetRes, ElementKind.Coin or ElementKind.CoinPile) when CanTake(CurrencyType.Coin, mission) => 1,
        (GetRes, ElementKind.Gem or ElementKind.GemPile) when CanTake(CurrencyType.Gem, mission) => 1,
        _ => 0,
    };

    private static bool HasTaps(ElementMainEntity store) => store.Fission?.GetClick()?.CanProduce() == true;

    private static int SmallestMerge(ElementCfgLine thing) =>
        !((ElementState)thing.State).HasFlag(ElementState.Merge | ElementState.Moved) ? 0
        : thing.Kind == ElementKind.Egg && PlayerManager.SettingSys.IsMergeFive() ? MergeYield.LargeGroup
        : MergeYield.SmallestGroup;

    private static bool GrowsInto(ElementCfgLine thing, int id) => ConfigManager.Element[id] is { ChainID: > 0 } goal
        && goal.ChainID == thing.ChainID && goal.Level > thing.Level;

    private static bool BringsWorker(IEnumerable<WeightItem> results, MissionInfo mission) =>
        mission.Type == GetNpcWithLevel
        && results.Any(item => ConfigManager.Npc[item.ID]?.Level == mission.ParamID);

    private static bool CanTake(CurrencyType currency, MissionInfo mission) =>
        mission.ParamID == (int)currency && !IsFull(mission);
}
