/*
 * Leads a fixed set of game events into OnGameEvent, where MissionRules decides for each listed
 * mission how much the event counts. A further kind of event has to be listened for in the
 * constructor before it can count. The array is shared with its owner, so a slot refilled in place
 * is seen without another call; SetMissionList is for a different array.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.World.Element;

namespace OrvoGame.World.Mission;

/// <summary>Lets what happens in the game count for some missions. Their owner may refill the array.</summary>
public sealed class MissionHandler : IDisposable
{
    private readonly Subscriptions _events = new();
    private MissionInfo?[]? _missionList;

    public MissionHandler(MissionInfo?[]? missions)
    {
        _missionList = missions;
        Listen<MergeElementEvent>();
        Listen<MergeNpcEvent>();
        Listen<PushElementEvent>();
        Listen<PushNpcEvent>();
        Listen<OrderCompleteEvent>();
        Listen<GetFloatingEvent>();
        Listen<ClickProduceEvent>();
        Listen<OpenLootOrbEvent>();
        Listen<AutoProduceEvent>();
        Listen<UnlockStoneEvent>();
        Listen<PlayerCurrencyChangedEvent>();
        Listen<WorldPointChangedEvent>();
        Listen<UseElementEvent>();
        Listen<LevelCompleteEvent>();
        Listen<ContractCompleteEvent>();
        Listen<DragonPowerChangedEvent>();
        Listen<WatchAdsEvent>();
        Listen<ShopBuyItemEvent>();
        Listen<UnlockFogEvent>();
    }

    /// <summary>Gives a new mission what the player has of it already.</summary>
    public static void HandleHaveTypeMission(MissionInfo? mission)
    {
        // Null from the rules leaves the mission untouched and sends no event.
        if (mission is not null && MissionRules.GetStartCount(mission) is { } count)
            mission.AddCollectCount(count);
    }

    public void SetMissionList(MissionInfo?[]? missions) => _missionList = missions;

    public void Dispose() => _events.Dispose();

    private void Listen<T>()
        where T : BaseEvent => _events.On<T>(OnGameEvent);

    private void OnGameEvent(BaseEvent evt)
    {
        // The loop keeps the array it began with, so a list set meanwhile counts from the next
        // event on. AddCollectCount itself turns down missions that are done or not yet open.
        foreach (var mission in _missionList ?? [])
            if (mission is not null && MissionRules.GetCount(mission, evt) is { } count)
                mission.AddCollectCount(count);
    }
}
