using OrvoGame.Config;
using OrvoGame.World;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.Level;

/// <summary>
/// The most that can still come to be in a level: with all luck, time and room, and with every thing put to all of its
/// uses at once. What it rules out is out of reach for good, unless gems help.
/// </summary>
internal sealed class Outlook(GameWorld world)
{
    /// <summary>As good as without end.</summary>
    public const int Plenty = 999;

    private const int LargeMerge = 5;

    private readonly HashSet<StoneKind> _grounds =
        [.. world.GetMapData().PropertyData.Cast<MapPropertyMetaData>().Select(static tile => tile.StoneKind)];

    private readonly Gift[] _forCombos =
    [
        .. ConfigManager.Combo.GetLineList().Values.Select(static combo => combo.OrbID).Distinct()
            .SelectMany(Gifts.InOrb),
    ];

    private readonly Dictionary<int, Gift[]> _gifts = [];
    private readonly Dictionary<int, int> _there = [];
    private readonly Dictionary<int, int> _tapsLeft = [];
    private readonly Dictionary<int, int> _kin = [];
    private Dictionary<int, int> _coming = [];
    private Dictionary<int, int> _next = [];
    private bool _hasWorkers;
    private WorldBaseEntity? _without;

    /// <summary>True also for what can't be told from here.</summary>
    /// <param name="without">Left out, as if it were gone.</param>
    public bool CanReach(MissionInfo goal, WorldBaseEntity? without = null)
    {
        _without = without;
        _coming.Clear();
        LookAround();
        while (!IsInReach(goal))
            if (!LookAhead())
                return false;
        return true;
    }

    /// <summary>Whether throwing the thing away loses a goal that is still in reach.</summary>
    public bool Needs(WorldBaseEntity thing, MissionInfo goal) => !CanReach(goal, thing) && CanReach(goal);

    private static void Add(Dictionary<int, int> counts, int id, int count)
    {
        if (id > 0 && count > 0)
            counts[id] = Math.Min(counts.GetValueOrDefault(id) + count, Plenty);
    }

    private static int MergesOf(int count) => count >= Plenty ? Plenty : MergeYield.Of(count).Draws;

    private static bool CanMerge(int id) => ConfigManager.Element[id] is { Merge: not null } thing
        && ((ElementState)thing.State).HasFlag(ElementState.Merge);

    private static int KinOf(int id) => ConfigManager.Element[id]?.TypeID ?? id;

    /// <summary>Also into the mist, and at what is being handed in.</summary>
    private void LookAround()
    {
        _there.Clear();
        _tapsLeft.Clear();
        foreach (var thing in world.GetElementLayer().Matcher.All(getLocked: true))
        {
            if (thing == _without)
                continue;
            Lay(thing.ElementID, thing.Info.ClickRemain);
            foreach (var (id, count) in thing.Info.UpgradeInfo.UpGradeResource)
                Add(_there, id, count);
        }

        foreach (var tile in world.GetMapData().Tiles)
            if (world.GetFogLayer().GetFog(tile) is not null && world.GetMapData().ElementData.At(tile) is var id)
                Lay(id, Gifts.TapsOf(id));
        foreach (var npc in world.GetNpcLayer().GetNpcList())
            if (npc != _without)
                Lay(npc.NpcID, 0);
        CountKin();
    }

    private void Lay(int id, int taps)
    {
        Add(_there, id, 1);
        Add(_tapsLeft, id, Gifts.TapsOf(id) == Plenty ? Plenty : taps);
    }

    /// <summary>One step on: an egg hatches, its glim gathers, what it brings merges.</summary>
    /// <returns>Whether anything is new.</returns>
    private bool LookAhead()
    {
        _next.Clear();
        AddFromOutside();
        foreach (var id in _there.Keys)
            AddGifts(id);
        foreach (var id in _coming.Keys)
            if (!_there.ContainsKey(id))
                AddGifts(id);
        var isMore = _next.Count > _coming.Count;
        foreach (var (id, count) in _next)
            isMore |= count > _coming.GetValueOrDefault(id);
        (_coming, _next) = (_next, _coming);
        CountKin();
        return isMore;
    }

    /// <summary>What hangs in bubbles, drifts by, is in somebody's hands or rewards a star.</summary>
    private void AddFromOutside()
    {
        foreach (var orb in world.GetLootOrbLayer().GetLootOrbList())
            if (orb != _without)
                foreach (var item in orb.Info.ItemList)
                    Add(_next, item.ID, 1);
        foreach (var drift in world.GetMapData().FloatingData)
            Add(_next, drift.ElementID, Plenty);
        foreach (var npc in world.GetNpcLayer().GetNpcList())
            if (npc != _without)
                Add(_next, npc.Info.CarryID, npc.Info.CarryCount);
        for (var slot = 1; slot <= Configure.Level.MISSION_COUNT; slot++)
            if (world.MissionSys.GetMission(slot) is { } star && !star.IsDone() && IsInReach(star))
                Add(_next, star.Reward, 1);
    }

    private void AddGifts(int id)
    {
        if (!_gifts.TryGetValue(id, out var gifts))
            _gifts[id] = gifts = Gifts.Of(id, _grounds);
        foreach (var gift in gifts)
        {
            var times = CountUses(id, gift);
            Add(_next, gift.ID, Math.Min(times, Plenty) * Math.Min(gift.Count, Plenty));
            if (gift.Way == GiftWay.Merge && times > 0 && CountMerges(gift.ID) > 0)
                foreach (var reward in _forCombos)
                    Add(_next, reward.ID, Plenty);
        }
    }

    private int CountUses(int id, Gift gift) => gift.Way switch
    {
        GiftWay.Tap => _tapsLeft.GetValueOrDefault(id) + _coming.GetValueOrDefault(id) * Gifts.TapsOf(id),
        GiftWay.Work => _hasWorkers ? Count(id) : 0,
        GiftWay.Merge => CountMerges(id),
        GiftWay.Mend => UpgradeNeed.Of(gift.Ruin!).Select(need => Count(need.ElementID) / need.Count)
            .Append(Count(id)).Min(),
        _ => Count(id),
    };

    private int Count(int id) => _there.GetValueOrDefault(id) + _coming.GetValueOrDefault(id);

    /// <summary>Things of one type merge with each other, and the one in the hand decides what comes of it.</summary>
    private int CountMerges(int id) => CanMerge(id) ? MergesOf(_kin.GetValueOrDefault(KinOf(id))) : 0;

    private void CountKin()
    {
        _kin.Clear();
        _hasWorkers = false;
        foreach (var counts in (ReadOnlySpan<Dictionary<int, int>>)[_there, _coming])
            foreach (var (id, count) in counts)
            {
                Add(_kin, KinOf(id), count);
                _hasWorkers |= ConfigManager.Npc[id] is { Race: <= BaseNpc.LastWorkerRace };
            }
    }

    private bool IsInReach(MissionInfo mission)
    {
        var count = 0;
        foreach (var id in _there.Keys.Union(_coming.Keys).Where(mission.Means))
            count += mission.Type switch
            {
                MissionType.GetElement or MissionType.GetNpc => CountNew(id),
                MissionType.MergeElement => _kin[KinOf(id)] / MergeYield.SmallestGroup,
                MissionType.MergeFiveElement => _kin[KinOf(id)] / LargeMerge,
                _ => 0,
            };
        return count >= mission.CollectMaxCount - mission.CollectCurCount
            || mission.Type is not (MissionType.GetElement or MissionType.GetNpc or MissionType.MergeElement
                or MissionType.MergeFiveElement);
    }

    /// <summary>A merge of four hands one back, which counts as new.</summary>
    private int CountNew(int id) =>
        _coming.GetValueOrDefault(id) + (CanMerge(id) ? Count(id) / (MergeYield.SmallestGroup + 1) : 0);
}
