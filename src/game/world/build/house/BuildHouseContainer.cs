/*
 * Chooses among the houses of a world and keeps two things current through events: which house
 * offers an ad, and whether a resting worker may leave. The Find methods give each house a score
 * and take the lowest. Ad changes, a loaded world and workers arriving, waking or falling asleep
 * lead to OfferAd. Workers falling asleep, starting or ending a rest, or leaving lead to
 * CheckNpcRest.
 */
using GameSDK;
using OrvoFramework.Core.Event;
using OrvoGame.Player.Talent;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Npc;

namespace OrvoGame.World.Build.Container;

/// <summary>Finds workers a house, and lets resting ones out when the camp has room for them.</summary>
public sealed class BuildHouseContainer : BuildBaseContainer<BuildHouseItem>
{
    public BuildHouseContainer(GameWorld world)
        : base(world)
    {
        _events.On<TalentStateChangedEvent>(OnTalentChanged);
        _events.On<AdRewardStateChangeEvent>(OfferAd);
        _events.On<LoadWorldEvent>(OfferAd);
        _events.On<PushNpcEvent>(OfferAd);
        _events.On<NpcAwakeEvent>(OfferAd);
        _events.On<NpcSleepEvent>(OnNpcSleep);
        _events.On<NpcRestEvent>(OnRestChanged);
        _events.On<NpcEndRestEvent>(OnRestChanged);
        _events.On<PopNpcEvent>(OnNpcPop);
    }

    public bool HasHouse() => GetBuildList().Count > 0;

    /// <summary>Where one more would wake soonest.</summary>
    public BuildHouseItem? FindSleepHouse() => FindLeast(static house => house.GetPredictTotalSleepTime());

    /// <summary>
    /// Workers still on their way count too; otherwise several sent in a row would all pick the
    /// same house.
    /// </summary>
    public BuildHouseItem? FindRestHouse() =>
        FindLeast(static house => house.GetRestCount() + house.GetReadyRestCount());

    /// <summary>
    /// The level is negated so that the highest scores least: of levels 3 and 7, -7 wins over -3. A
    /// house without sleepers scores infinity, so the result is null when nobody sleeps.
    /// </summary>
    public BuildHouseItem? FindHouseWithHighestLevelNpc() =>
        FindLeast(static house => -house.GetHighestLevelNpc()?.Level ?? float.PositiveInfinity);

    public int GetRestNpcCount() => Count(static house => house.GetRestCount());

    /// <summary>Workers on their way to a rest.</summary>
    public int GetTotalReadyNpcCount() => Count(static house => house.GetReadyRestCount());

    /// <summary>Wakes the sleepers of all houses.</summary>
    public void QuickSpeedAll()
    {
        foreach (var house in GetBuildList())
            house.AwakenAll();
    }

    /// <summary>Its bed or seat is free again.</summary>
    public void Forget(BaseNpc npc)
    {
        // Nobody notes here which house a worker is in, so each house is asked; a house that
        // doesn't know the worker changes none of its guests.
        foreach (var house in GetBuildList())
            house.Forget(npc);
    }

    protected override BuildHouseItem CreateBuild(ElementBuildEntity entity, ElementInfo info) => new(entity, info);

    protected override void OnPopBuild(BuildHouseItem item, bool isMerged)
    {
        // The house is already off the list, so the offer can only go to one that remains.
        World.GetBuildSystemInfo().HouseInfoList.Remove(item.Info);
        OfferAd(null);
    }

    private int Count(Func<BuildHouseItem, int> countIn)
    {
        var count = 0;
        foreach (var house in GetBuildList())
            count += countIn(house);
        return count;
    }

    /// <summary>Of equals the first; an infinite score never wins.</summary>
    private BuildHouseItem? FindLeast(Func<BuildHouseItem, float> getScore)
    {
        BuildHouseItem? best = null;
        var least = float.PositiveInfinity;
        foreach (var house in GetBuildList())
            if (getScore(house) is var score && score < least)
                (best, least) = (house, score);
        return best;
    }

    private void OnTalentChanged(TalentStateChangedEvent evt)
    {
        // Houses keep their sleep time as a computed value, which goes stale when this talent
        // changes.
        if (evt.Type == TalentType.NpcEnduranceTimePercent)
            GetBuildList().Foreach(static house => house.CalculateSleepTime());
    }

    private void OnNpcSleep(NpcSleepEvent evt)
    {
        OfferAd(evt);
        CheckNpcRest(evt.MasterNpc);
    }

    private void OnRestChanged(NpcEvent evt) => CheckNpcRest(evt.Master);

    private void OnNpcPop(PopNpcEvent evt)
    {
        Forget(evt.Master);
        CheckNpcRest(evt.Master);
    }

    /// <summary>Lets one out, whose coming out asks again.</summary>
    private void CheckNpcRest(BaseNpc? except)
    {
        // The worker named by the event is passed over, so one who has just sat down isn't sent
        // straight out again.
        foreach (var house in GetBuildList())
        {
            if (house.GetRestFirstNpc(except) is not { } npc)
                continue;
            if (NpcHelper.NpcNeedOut())
                house.RemoveRestNpc(npc);
            // Only the first house with a candidate is dealt with. NpcNeedOut takes no house, so
            // asking again for the next one would put the same question.
            return;
        }
    }

    /// <summary>One house at most, and only while everybody sleeps.</summary>
    private void OfferAd(BaseEvent? cause)
    {
        // Without an offer this is null, which equals no house, so the loop below clears the flag
        // everywhere.
        var offering = GameSDKManager.IsCanShowAdReward() && World.GetNpcLayer().IsAllNpcSleep()
            ? FindHouseWithHighestLevelNpc()
            : null;
        foreach (var house in GetBuildList())
            house.OffersAd = house == offering;
    }
}
