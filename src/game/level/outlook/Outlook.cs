using OrvoGame.Config;
using OrvoGame.World;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;

namespace OrvoGame.Level;

/// <summary>
/// The most that can still come to be in a level while somebody waits: with all room, and with every thing put to all of
/// its uses at once. What it rules out is out of reach, unless gems help.
/// </summary>
internal sealed class Outlook(GameWorld world)
{
    private readonly Surroundings _isle = new(world);

    private readonly Gift[] _forCombos =
    [
        .. ConfigManager.Combo.GetLineList().Values.Select(static combo => combo.OrbID).Distinct()
            .SelectMany(Gifts.InOrb),
    ];

    private readonly Dictionary<int, Gift[]> _gifts = [];
    private Stock _coming = new();
    private Stock _next = new();
    private bool _hasWorkers;
    private bool _hasLuck;

    private IEnumerable<int> Kinds => _isle.Awake.Things.Kinds.Union(_coming.Kinds);

    /// <summary>True also for what can't be told from here.</summary>
    /// <param name="without">Left out, as if it were gone.</param>
    /// <param name="hasLuck">Boxes and combos give the best that they can, and not nothing.</param>
    public bool CanReach(MissionInfo goal, WorldBaseEntity? without = null, bool hasLuck = true)
    {
        _hasLuck = hasLuck;
        _coming.Clear();
        _isle.Look(without);
        while (!IsInReach(goal))
            if (!LookAhead())
                return false;
        return true;
    }

    /// <summary>Whether throwing the thing away loses a goal that is still in reach.</summary>
    public bool Needs(WorldBaseEntity thing, MissionInfo goal, bool hasLuck = true) =>
        !CanReach(goal, thing, hasLuck) && CanReach(goal, null, hasLuck);

    private static bool CanMerge(int id) => ConfigManager.Element[id] is { Merge: not null } thing
        && ((ElementState)thing.State).HasFlag(ElementState.Merge);

    /// <summary>One step on: an egg hatches, its glim gathers, what it brings merges, and land wakes.</summary>
    /// <returns>Whether anything is new.</returns>
    private bool LookAhead()
    {
        _hasWorkers = Kinds.Any(static id => ConfigManager.Npc[id] is { Race: <= BaseNpc.LastWorkerRace });
        _next.Clear();
        foreach (var id in _isle.Arriving.Kinds)
            Expect(id, _isle.Arriving.Count(id));
        for (var slot = 1; slot <= Configure.Level.MISSION_COUNT; slot++)
            if (world.MissionSys.GetMission(slot) is { } star && !star.IsDone() && IsInReach(star))
                Expect(star.Reward, 1);
        var isCombo = false;
        foreach (var id in Kinds)
            isCombo |= AddGifts(id);
        if (isCombo && _hasLuck)
            foreach (var reward in _forCombos)
                Expect(reward.ID, Stock.Plenty);
        var isMore = _next.Total > _coming.Total;
        (_coming, _next) = (_next, _coming);
        return isMore | Wake(_isle.Asleep, Blesses) | Wake(_isle.DeepAsleep, static _ => false);
    }

    /// <summary>
    /// Lamps wake any land, and so does a merge with what sleeps there. Beside deep sleep that ends nobody sleeps on.
    /// </summary>
    /// <returns>False when nobody can, or it is awake already.</returns>
    private bool Wake(Plot land, Func<int, bool> alsoWakes)
    {
        if (land.Land.Count == 0 || !Kinds.Any(id => alsoWakes(id)
            || ConfigManager.Element[id]?.Kind == ElementKind.BlessingStuff || MergesInto(land, id)))
            return false;
        _isle.Awake.Absorb(land);
        _isle.Awake.Absorb(_isle.Asleep);
        return true;
    }

    private bool MergesInto(Plot land, int id) => CanMerge(id) && land.Things.CountKin(id) is > 0 and var sleepers
        && sleepers + CountKin(id) >= MergeYield.SmallestGroup;

    /// <summary>Dew does, and a merge that makes such a thing. In deep sleep nobody hears of it.</summary>
    private bool Blesses(int id) => ConfigManager.Element[id] is { } thing
        ? thing.Kind is ElementKind.BlessingOrb or ElementKind.BlessingValue
            || (thing.BlessingValue > 0 && _coming.Count(id) > 0)
        : id == LootOrbItemInfo.BlessingID;

    /// <returns>Whether merges of it lead to further merges.</returns>
    private bool AddGifts(int id)
    {
        var isCombo = false;
        if (!_gifts.TryGetValue(id, out var gifts))
            _gifts[id] = gifts = Gifts.Of(id);
        foreach (var gift in gifts)
        {
            var times = _isle.HasGround(gift.Ground, id) ? CountUses(id, gift) : 0;
            Expect(gift.ID, times * Math.Min(gift.Count, Stock.Plenty));
            isCombo |= gift.Way == GiftWay.Merge && times > 0 && CountMerges(gift.ID) > 0;
        }

        return isCombo;
    }

    private void Expect(int id, int count)
    {
        if (_isle.HasRoomFor(id))
            _next.Add(id, count);
    }

    private int CountUses(int id, Gift gift) => gift.Way switch
    {
        GiftWay.Luck => _hasLuck ? Count(id) : 0,
        GiftWay.Tap => _isle.Awake.Things.CountTaps(id) + _coming.CountTaps(id),
        GiftWay.Work => _hasWorkers ? Count(id) : 0,
        GiftWay.Merge => CountMerges(id),
        GiftWay.Mend => UpgradeNeed.Of(gift.Ruin!).Select(need => Count(need.ElementID) / need.Count)
            .Append(Count(id)).Min(),
        _ => Count(id),
    };

    private int Count(int id) => _isle.Awake.Things.Count(id) + _coming.Count(id);

    private int CountKin(int id) => _isle.Awake.Things.CountKin(id) + _coming.CountKin(id);

    /// <summary>Things of one type merge with each other, and the one in the hand decides what comes of it.</summary>
    private int CountMerges(int id) => CanMerge(id) ? MergeYield.Of(CountKin(id)).Draws : 0;

    private bool IsInReach(MissionInfo mission)
    {
        Func<int, int>? count = mission.Type switch
        {
            MissionType.GetElement or MissionType.GetNpc => CountNew,
            MissionType.MergeElement => id => CountKin(id) / MergeYield.SmallestGroup,
            MissionType.MergeFiveElement => id => CountKin(id) / MergeYield.LargeGroup,
            MissionType.AutoProduce => id => Count(id) * Stock.Plenty,
            MissionType.OpenBox => Count,
            _ => null,
        };
        return count is null
            || Kinds.Where(mission.Means).Sum(count) >= mission.CollectMaxCount - mission.CollectCurCount;
    }

    /// <summary>A merge of four hands one back, which counts as new.</summary>
    private int CountNew(int id) =>
        _coming.Count(id) + (CanMerge(id) ? Math.Max(Count(id) - 1, 0) / MergeYield.SmallestGroup : 0);
}
