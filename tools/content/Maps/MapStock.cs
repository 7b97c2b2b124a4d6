using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Maps;

/// <summary>
/// The most that a map can give to a player who merges by fives and has no luck. It knows nothing of room and
/// neighbours, so only play proves that a level can be won.
/// </summary>
internal sealed class MapStock
{
    private const int Sides = 4;
    private const int LastFriendlyRace = 100;

    private readonly GameMap _map;
    private readonly TableSet _tables;
    private readonly Yields _yields;
    private readonly HashSet<int> _openAreas = [0];
    private Dictionary<int, int> _made = [];
    private Dictionary<int, int> _all = [];

    /// <summary>In rounds, until nothing gives more: a key opens mist, its eggs hatch, the glims gather.</summary>
    public MapStock(GameMap map, TableSet tables)
    {
        (_map, _tables, _yields) = (map, tables, new Yields(tables));
        int before;
        do
        {
            before = _all.Values.Sum() + _openAreas.Count;
            _made = Tally([.. Caught, .. Merged, .. Things.SelectMany(thing => GiftsOf(thing.Row, thing.Count))]);
            _all = Tally(OpenTiles.Where(tile => tile.Thing != 0).Select(tile => (tile.Thing, 1))
                .Concat(_made.Select(stock => (stock.Key, stock.Value))));
            _openAreas.UnionWith(_map.Areas.Where(CanOpen).Select(area => area.Value));
        }
        while (_all.Values.Sum() + _openAreas.Count > before);
    }

    /// <summary>How often the workers can do something. A guest from the camp may be a tiny one.</summary>
    public int Endurance => Friends.Sum(friend => friend.Row.Int("endurance") * friend.Count)
        + Count(thing => thing.Int("kind") == ElementKind.TransPortal)
        * _tables["world_npc"].Rows.Where(IsFriend).Select(worker => worker.Int("endurance")).DefaultIfEmpty().Min();

    public bool HasGrumbles => Workers.Any(worker => !IsFriend(worker.Row));

    public int TilesUnderMist => _map.Tiles.Cast<Tile>().Count(tile => tile.Area != 0 && Opens(tile.Area));

    public int TilesAwake => OpenTiles.Count(tile => tile is { IsLand: true, Sleep: Sleep.Awake });

    /// <summary>
    /// Those that a merge wakes, those beside things that wake their neighbours, and as many others as the blessing is
    /// enough for.
    /// </summary>
    public int TilesToWake
    {
        get
        {
            var sleeping = OpenTiles
                .Where(tile => tile.Sleep != Sleep.Awake)
                .OrderByDescending(tile => tile.Sleep)
                .ThenByDescending(tile => tile.Blessing)
                .ToLookup(tile => Find(tile.Thing) is { } thing && CanMerge(thing));
            var touched = sleeping[false].Take(Sides * Count(thing => thing.Int("kind") == ElementKind.BlessingStuff));
            var blessing = Blessing;
            return sleeping[true].Count() + touched.Count() + sleeping[false]
                .Skip(touched.Count())
                .Where(tile => tile.Sleep == Sleep.Asleep)
                .Reverse()
                .Count(tile => (blessing -= tile.Blessing) >= 0);
        }
    }

    /// <summary>By merges, and by taps on what is worth points.</summary>
    public int Points => Things.Sum(thing => thing.Row.Int("point") * _made.GetValueOrDefault(thing.Row.Id)
        + (thing.Row.Int("kind") == ElementKind.Point ? thing.Row.Int("params") * thing.Count : 0));

    private IEnumerable<Tile> OpenTiles => _map.Tiles.Cast<Tile>().Where(tile => Opens(tile.Area));

    private IEnumerable<(Row Row, int Count)> Things => _all
        .Where(stock => Find(stock.Key) is not null)
        .Select(stock => (Find(stock.Key)!, stock.Value));

    private IEnumerable<(Row Row, int Count)> Workers => Things.Where(thing => World.IsWorker(thing.Row.Id));

    private IEnumerable<(Row Row, int Count)> Friends => Workers.Where(worker => IsFriend(worker.Row));

    private int Blessing => Things.Sum(
        thing => thing.Row.Int("kind") is ElementKind.BlessingOrb or ElementKind.BlessingValue
            ? thing.Row.Int("params") * thing.Count
            : thing.Row.Int("blessing_value") * _made.GetValueOrDefault(thing.Row.Id));

    private IEnumerable<(int, int)> Caught => _map.Drifts.Select(
        drift => (drift.Thing, drift.Count.From * drift.Group.From * Yields.Waves(drift)));

    /// <summary>Things of one type merge with each other, and the one in the hand decides what comes of it.</summary>
    private IEnumerable<(int, int)> Merged =>
        from kin in Kin
        from thing in kin
        where (thing.Row.Int("state") & ElementState.Moved) > 0
        let merges = Yields.MergesOf(kin.Sum(same => same.Count))
        from gift in Yields.Sure(thing.Row, "merge", Math.Min(merges, 2 * thing.Count))
        select gift;

    private IEnumerable<IGrouping<int, (Row Row, int Count)>> Kin =>
        Things.Where(thing => CanMerge(thing.Row)).GroupBy(thing => thing.Row.Int("type_id"));

    public int Had(int id) => _all.GetValueOrDefault(id);

    public int Count(Func<Row, bool> isMeant) => Things.Where(thing => isMeant(thing.Row)).Sum(thing => thing.Count);

    /// <summary>What lies on the map from the start is not made, and counts for few missions.</summary>
    public int Made(Func<Row, bool> isMeant) => Things
        .Where(thing => isMeant(thing.Row)).Sum(thing => _made.GetValueOrDefault(thing.Row.Id));

    public bool Opens(int area) => _openAreas.Contains(area);

    public bool HasGround(Func<int, bool> isMeant) => OpenTiles.Any(tile => tile.IsLand && isMeant(tile.Kind));

    public int MergesOf(int size, Func<Row, bool> isMeant) => Kin
        .Where(kin => kin.Any(thing => isMeant(thing.Row)))
        .Sum(kin => kin.Sum(thing => thing.Count) / size);

    public int Collects(Func<Row, bool> isMeant) => Math.Min(Endurance, Sum(isMeant, _yields.Collects));

    public int Taps(Func<Row, bool> isMeant) => Sum(isMeant, _yields.Taps);

    public int Spills(Func<Row, bool> isMeant) => Sum(isMeant, _yields.Spills);

    public int Catches(Func<Row, bool> isMeant) =>
        Tally(Caught).Where(stock => Find(stock.Key) is { } thing && isMeant(thing)).Sum(stock => stock.Value);

    private static Dictionary<int, int> Tally(IEnumerable<(int Id, int Count)> gifts) => gifts
        .Where(gift => gift.Count > 0)
        .GroupBy(gift => gift.Id)
        .ToDictionary(same => same.Key, same => Math.Min(Yields.Plenty, same.Sum(gift => gift.Count)));

    private static bool CanMerge(Row thing) =>
        (thing.Int("state") & ElementState.Merge) > 0 && !World.IsWorker(thing.Id);

    private static bool IsFriend(Row worker) => worker.Int("race") <= LastFriendlyRace;

    private int Sum(Func<Row, bool> isMeant, Func<Row, int> uses) => Math.Min(
        Yields.Plenty, Things.Where(thing => isMeant(thing.Row)).Sum(thing => thing.Count * uses(thing.Row)));

    private IEnumerable<(int, int)> GiftsOf(Row thing, int count) => World.IsWorker(thing.Id)
        ? Yields.Sure(thing, "death_reward", Endurance > 0 ? count : 0)
        : _yields.Of(thing, count, this);

    /// <summary>Its seal may lie under another mist, which must lift first.</summary>
    private bool CanOpen(Area area) => _all.ContainsKey(area.Value / 10)
        && area.Anchor is var (x, y) && _map.Contains(x, y) && Opens(_map.Tiles[x, y].Area);

    private Row? Find(int id) => _tables["world_element"][id] ?? _tables["world_npc"][id];
}
