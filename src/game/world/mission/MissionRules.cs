/*
 * Works out how far a mission's count starts and how much an event adds to it, holding no state of
 * its own. GetStartCount reads totals that exist already, while GetCount turns one event into an
 * amount to add, or null. Currency changes pass through Share, and point or power changes are
 * handed on as they come, whatever their sign. Other pairs of mission type and event go to
 * CountsOnce, whose true becomes 1 and whose false becomes null. Whether a thing or worker is the
 * wanted one is settled by the Means overloads, which end in one comparison of ids.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Data.Behavior;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using OrvoGame.World.Work;
using static OrvoGame.World.Mission.MissionType;

namespace OrvoGame.World.Mission;

/// <summary>What each type of mission counts.</summary>
internal static class MissionRules
{
    /// <summary>Null for the types that begin at nothing.</summary>
    public static int? GetStartCount(MissionInfo mission)
    {
        // Without a loaded world, the types that look into it start at 0, not null, since null is
        // kept for types that have no start count.
        var world = WorldManager.GetWorld();
        return mission.Type switch
        {
            HaveElement =>
                world?.GetElementLayer().GetElementList().OfType<ElementMainEntity>().Count(mission.Means) ?? 0,
            HaveNpc => world?.GetNpcLayer().GetNpcList().Count(mission.Means) ?? 0,
            HaveUnlockStone => world?.UnlockSys.GetUnlockCount() ?? 0,
            HavePoint => world?.GetPoint() ?? 0,
            HaveDragonPower => HomeManager.GetDragonPower(),
            HadElement or HadNpc => BehaviorDataManager.Instance.GetPushTime(mission.ParamID),
            _ => null,
        };
    }

    /// <summary>It wants more wood than the store has room for. Coins are easily spent, wood isn't.</summary>
    public static bool FindsNoRoom(this MissionInfo mission) =>
        mission is { Type: GetRes, ParamID: (int)CurrencyType.Wood }
        && PlayerManager.GetCurrencyCapacity(CurrencyType.Wood) < mission.CollectMaxCount;

    /// <summary>Null when the event is nothing to the mission.</summary>
    public static int? GetCount(MissionInfo mission, BaseEvent evt) => (mission.Type, evt) switch
    {
        (GetRes, PlayerCurrencyChangedEvent e) => mission.Share(e.CurType, e.Current - e.Origin),
        (SpendRes, PlayerCurrencyChangedEvent e) => mission.Share(e.CurType, e.Origin - e.Current),
        (HavePoint or GetPoint, WorldPointChangedEvent e) => e.ChangeValue,
        (HaveDragonPower, DragonPowerChangedEvent e) => e.ChangeValue,
        _ => CountsOnce(mission, evt) ? 1 : null,
    };

    /// <summary>
    /// An event adds 1 at most: a merge of a large group counts once for MergeElement too, not once
    /// per piece. The first of MergeList stands for the whole group, so that list must not be
    /// empty. The Have and Had types share their arms with the Get types, because after the start
    /// count they grow by new arrivals, and IsNew keeps other pushes out. A pair without an arm
    /// falls to false, so a new mission type counts nothing here until it gets one.
    /// </summary>
    private static bool CountsOnce(MissionInfo mission, BaseEvent evt) => (mission.Type, evt) switch
    {
        (MergeElement, MergeElementEvent e) => mission.Means(e.MergeList[0]),
        (MergeFiveElement, MergeElementEvent e) =>
            e.MergeList.Count >= MergeYield.LargeGroup && mission.Means(e.MergeList[0]),
        (MergeAnyElement, MergeElementEvent) => mission.CountsHere(),
        (MergeAnyFiveElement, MergeElementEvent e) => e.MergeList.Count >= MergeYield.LargeGroup,
        (MergeNpc, MergeNpcEvent e) => mission.Means(e.MergeList[0]),
        (MergeFiveNpc, MergeNpcEvent e) => e.MergeList.Count >= MergeYield.LargeGroup && mission.Means(e.MergeList[0]),
        (MergeAnyNpc, MergeNpcEvent) => true,

        (GetElement or HaveElement or HadElement, PushElementEvent e) => e.IsNew && mission.Means(e.Master),
        (GetNpc or HaveNpc or HadNpc, PushNpcEvent e) => e.IsNew && mission.Means(e.Master),
        (GetNpcWithLevel, PushNpcEvent e) => e.IsNew && e.Master?.Level == mission.ParamID,
        (GetFloating, GetFloatingEvent e) => mission.Means(e.Entity),
        (ClickProduce, ClickProduceEvent e) => mission.Means(e.Entity),
        (AutoProduce, AutoProduceEvent e) => mission.Means(e.Entity),

        (CollectWorkAny, ContractCompleteEvent { Contract.ContentType: WorkContentType.Collect }) =>
            mission.CountsHere(),
        (CollectWork, ContractCompleteEvent e) => mission.IsCollected(e.Contract),
        (ForceCollectWork, ContractCompleteEvent e) => e.Contract.ForceWork && mission.IsCollected(e.Contract),
        (BuildWork, OrderCompleteEvent { Order.ContentType: WorkContentType.Build } e) =>
            mission.Means(e.Order.Applicant as ElementBuildEntity),

        (OpenAnyBox, UseElementEvent { Kind: ElementKind.Box }) => true,
        (OpenBox, UseElementEvent { Kind: ElementKind.Box } e) => mission.Means(e.Master),
        (GetResElement, UseElementEvent { Kind: ElementKind.Wood or ElementKind.Coin or ElementKind.Gem } e) =>
            mission.Means(e.Master),
        (OpenBlessingOrb, UseElementEvent { Kind: ElementKind.BlessingOrb } e) => mission.Means(e.Master),

        (OpenLootOrb, OpenLootOrbEvent) => true,
        (HaveUnlockStone or UnlockStone, UnlockStoneEvent) => true,
        (UnlockFog, UnlockFogEvent) => true,
        (CompleteLevel, LevelCompleteEvent) => true,
        (WatchAds, WatchAdsEvent e) => e.IsReward,
        (DailyShop, ShopBuyItemEvent e) => e.ItemType == ShopItemType.Daily,
        _ => false,
    };

    /// <summary>A thing or a worker.</summary>
    public static bool Means(this MissionInfo mission, int id) => ConfigManager.Npc[id] is { } npc
        ? mission.Means(npc.ID, npc.ChainID)
        : ConfigManager.Element[id] is { } thing && mission.Means(thing.TypeID, thing.ChainID);

    /// <summary>
    /// Null is simply no match, so callers can hand in the result of an "as" cast: an applicant of
    /// another kind doesn't count.
    /// </summary>
    private static bool Means(this MissionInfo mission, ElementMainEntity? element) =>
        element is not null && mission.Means(element.TypeID, element.ChainID);

    /// <summary>
    /// Workers carry their id as NpcID, where elements have TypeID; a missing one is no match.
    /// </summary>
    private static bool Means(this MissionInfo mission, BaseNpc? npc) =>
        npc is not null && mission.Means(npc.NpcID, npc.ChainID);

    /// <summary>
    /// The exact id matches even when IsChainID is set; the flag only adds the chain. With ParamID
    /// 30 and IsChainID, id 31 of chain 30 counts; without the flag, id 30 alone does.
    /// </summary>
    private static bool Means(this MissionInfo mission, int id, int chainID) =>
        mission.ParamID == id || (mission.IsChainID && mission.ParamID == chainID);

    /// <summary>
    /// The content type is tested here because the arms that call this accept a completed contract
    /// of whatever kind.
    /// </summary>
    private static bool IsCollected(this MissionInfo mission, WorkContract contract) =>
        contract.ContentType == WorkContentType.Collect && mission.Means(contract.Applicant as ElementMainEntity);

    /// <summary>
    /// The mission in the daily task slot counts only while the camp is the current world; the
    /// other slots count everywhere.
    /// </summary>
    private static bool CountsHere(this MissionInfo mission) =>
        mission.Index != Configure.Mission.DAILYTASK_MISSION_INDEX || WorldHelper.IsCampWorld();

    /// <summary>
    /// Null for another currency, and for zero or negative amounts, so a change in the wrong
    /// direction never lowers the count. If a currency goes from 50 to 30, GetRes passes -20 and
    /// gets null, while SpendRes passes 20 and gets 20.
    /// </summary>
    private static int? Share(this MissionInfo mission, CurrencyType currency, int amount) =>
        amount > 0 && (int)currency == mission.ParamID ? amount : null;
}
