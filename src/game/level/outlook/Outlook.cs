using OrvoGame.Config;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.Level;

/// <summary>
/// The most that can still come to be in a level: with all luck, time and room, and with every thing put to all of its
/// uses at once. What it rules out is out of reach for good.
/// </summary>
internal sealed class Outlook
{
    /// <summary>As good as without end.</summary>
    public const int Plenty = 999;

    private const int LargeMerge = 5;

    private readonly Dictionary<int, int> _there = [];
    private readonly Dictionary<int, int> _tapsLeft = [];
    private Dictionary<int, int> _coming = [];

    /// <summary>In rounds, until nothing gives more: an egg hatches, its glim gathers, what it brings merges.</summary>
    public Outlook(GameWorld world)
    {
        Grounds = [.. world.GetMapData().PropertyData.Cast<MapPropertyMetaData>().Select(static tile => tile.StoneKind)];
        foreach (var thing in world.GetElementLayer().Matcher.All(getLocked: true))
        {
            Lay(thing.ElementID, Gifts.TapsOf(thing.ElementID) == Plenty ? Plenty : thing.Info.ClickRemain);
            foreach (var (id, count) in thing.Info.UpgradeInfo.UpGradeResource)
                _there[id] = _there.GetValueOrDefault(id) + count;
        }

        foreach (var tile in world.GetMapData().Tiles)
            if (world.GetFogLayer().GetFog(tile) is not null
                && world.GetMapData().ElementData.At(tile) is > 0 and var id)
                Lay(id, Gifts.TapsOf(id));
        foreach (var npc in world.GetNpcLayer().GetNpcList())
            Lay(npc.NpcID, 0);
        (int, int)[] sure = [.. FromOutside(world)];
        var stars = Enumerable.Range(1, Configure.Level.MISSION_COUNT).Select(world.MissionSys.GetMission)
            .OfType<MissionInfo>().Where(static star => !star.IsDone()).ToArray();
        int before;
        do
        {
            before = _coming.Values.Sum();
            _coming = Tally(
            [
                .. sure, .. stars.Where(CanReach).Select(static star => (star.Reward, 1)),
                .. Merged(), .. ForCombos(), .. Kinds.SelectMany(id => Gifts.Of(id, this)),
            ]);
        }
        while (_coming.Values.Sum() > before);
    }

    /// <summary>Also those under the mist.</summary>
    public HashSet<StoneKind> Grounds { get; }

    public bool HasWorkers => Kinds.Any(static id =>
        ConfigManager.Npc[id] is { Race: <= BaseNpc.LastWorkerRace }
        || ConfigManager.Element[id]?.Kind == ElementKind.TransPortal);

    private IEnumerable<int> Kinds => _there.Keys.Union(_coming.Keys);

    /// <summary>True also for what can't be told from here.</summary>
    public bool CanReach(MissionInfo mission)
    {
        var meant = Kinds.Where(mission.Means);
        return mission.CollectMaxCount - mission.CollectCurCount <= mission.Type switch
        {
            MissionType.GetElement or MissionType.GetNpc => meant.Sum(CountNew),
            MissionType.MergeElement => meant.Sum(CountKin) / MergeYield.SmallestGroup,
            MissionType.MergeFiveElement => meant.Sum(CountKin) / LargeMerge,
            _ => int.MaxValue,
        };
    }

    public int Count(int id) => Math.Min(_there.GetValueOrDefault(id) + _coming.GetValueOrDefault(id), Plenty);

    /// <summary>Of all of the kind together.</summary>
    public int CountTaps(int id) =>
        _tapsLeft.GetValueOrDefault(id) + _coming.GetValueOrDefault(id) * Gifts.TapsOf(id);

    private static Dictionary<int, int> Tally(IEnumerable<(int Id, int Count)> gifts) => gifts
        .Where(static gift => gift is { Id: > 0, Count: > 0 })
        .GroupBy(static gift => gift.Id)
        .ToDictionary(
            static same => same.Key,
            static same => Math.Min(same.Sum(static gift => Math.Min(gift.Count, Plenty)), Plenty));

    private static bool CanMerge(int id) => ConfigManager.Element[id] is { Merge: not null } thing
        && ((ElementState)thing.State).HasFlag(ElementState.Merge);

    private static int Kin(int id) => ConfigManager.Element[id]?.TypeID ?? 0;

    private static int MergesOf(int count) => count >= Plenty ? Plenty : MergeYield.Of(count).Draws;

    /// <summary>What hangs in bubbles, drifts by or is in somebody's hands.</summary>
    private static IEnumerable<(int, int)> FromOutside(GameWorld world) =>
    [
        .. world.GetLootOrbLayer().GetLootOrbList()
            .SelectMany(static orb => orb.Info.ItemList).Select(static item => (item.ID, 1)),
        .. world.GetMapData().FloatingData.Select(static drift => (drift.ElementID, Plenty)),
        .. world.GetNpcLayer().GetNpcList().Select(static npc => (npc.Info.CarryID, npc.Info.CarryCount)),
    ];

    /// <summary>Things of one type merge with each other, and the one in the hand decides what comes of it.</summary>
    private IEnumerable<(int, int)> Merged() =>
        from id in Kinds
        let merges = CountMerges(id)
        where merges > 0
        from item in ConfigManager.Element[id]!.Merge!.Items
        select (item.ID, item.Count * merges);

    /// <summary>A merge whose result merges on leaves a bubble.</summary>
    private IEnumerable<(int, int)> ForCombos() => Merged().Any(result => CountMerges(result.Item1) > 0)
        ? ConfigManager.Combo.GetLineList().Values.Select(static combo => combo.OrbID).Distinct()
            .SelectMany(Gifts.InOrb).Select(static gift => (gift.Id, Plenty))
        : [];

    private int CountMerges(int id) => CanMerge(id) ? MergesOf(CountKin(id)) : 0;

    private int CountKin(int id) => Kinds.Where(other => Kin(other) == Kin(id)).Sum(Count);

    /// <summary>A merge of four hands one back, which counts as new.</summary>
    private int CountNew(int id) => _coming.GetValueOrDefault(id)
        + (CanMerge(id) ? Count(id) / (MergeYield.SmallestGroup + 1) : 0);

    private void Lay(int id, int taps)
    {
        _there[id] = _there.GetValueOrDefault(id) + 1;
        _tapsLeft[id] = _tapsLeft.GetValueOrDefault(id) + taps;
    }
}
