using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Maps;

/// <summary>
/// The most that a map can give to a player who merges by fives and has no luck: what is drawn by lot or drifts by
/// doesn't count. It knows nothing of room and neighbours, so only play proves that a level can be won.
/// </summary>
internal sealed class MapStock
{
    private const int Plenty = 999;
    private const int Merges = 1;

    private readonly GameMap _map;
    private readonly TableSet _tables;
    private Dictionary<int, int> _made = [];
    private Dictionary<int, int> _all = [];

    /// <summary>In rounds, until nothing gives more: a key opens mist, its eggs hatch, the glims gather.</summary>
    public MapStock(GameMap map, TableSet tables)
    {
        (_map, _tables) = (map, tables);
        int before;
        do
        {
            before = _all.Values.Sum();
            _made = Tally(_all.SelectMany(stock => Gifts(stock.Key, stock.Value)));
            _all = Tally(OpenTiles.Where(tile => tile.Thing != 0).Select(tile => (tile.Thing, 1))
                .Concat(_made.Select(stock => (stock.Key, stock.Value))));
        }
        while (_all.Values.Sum() > before);
    }

    public int Boxes => Things.Where(thing => thing.Row.Int("kind") == ElementKind.Box).Sum(thing => thing.Count);

    /// <summary>Those that a merge wakes, and as many others as the blessing is enough for.</summary>
    public int TilesToWake
    {
        get
        {
            var sleeping = OpenTiles
                .Where(tile => tile.Sleep != Sleep.Awake)
                .ToLookup(tile => CanMerge(Element(tile.Thing)));
            var blessing = Blessing;
            return sleeping[true].Count() + sleeping[false]
                .Where(tile => tile.Sleep == Sleep.Asleep)
                .OrderBy(tile => tile.Blessing)
                .Count(tile => (blessing -= tile.Blessing) >= 0);
        }
    }

    private IEnumerable<Tile> OpenTiles => _map.Tiles.Cast<Tile>().Where(tile => tile.Area == 0 || Opens(tile.Area));

    private IEnumerable<(Row Row, int Count)> Things =>
        _all.Where(stock => Element(stock.Key) is not null).Select(stock => (Element(stock.Key)!, stock.Value));

    private int Endurance => _tables["world_npc"].Rows
        .Where(worker => worker.Has("chain_id"))
        .Sum(worker => worker.Int("endurance") * _all.GetValueOrDefault(worker.Id));

    private int Blessing => Things.Sum(thing => thing.Row.Int("kind") == ElementKind.BlessingOrb
        ? thing.Row.Int("params") * thing.Count
        : thing.Row.Int("blessing_value") * Made(thing.Row.Id));

    /// <summary>What lies on the map from the start is not made, and counts for no mission.</summary>
    public int Made(int id) => _made.GetValueOrDefault(id);

    public bool Opens(int seal) => _all.ContainsKey(seal / 10);

    /// <summary>Of all things, or of some.</summary>
    public int MergesOf(int size, Func<Row, bool>? isMeant = null) => Things
        .Where(thing => CanMerge(thing.Row) && isMeant?.Invoke(thing.Row) != false)
        .Sum(thing => thing.Count / size);

    /// <summary>How often the workers can gather, from anything or from some things.</summary>
    public int Collects(Func<Row, bool>? isMeant = null) => Things.Any(thing =>
        Producer(thing.Row)?.Has("collect_produce") == true && isMeant?.Invoke(thing.Row) != false) ? Endurance : 0;

    /// <summary>How often such things give when they are tapped.</summary>
    public int Taps(int id) => Element(id) is { } thing && Producer(thing) is { } producer
        ? _all.GetValueOrDefault(id) * TapsOf(producer)
        : 0;

    /// <summary>It comes again and again.</summary>
    public int Drifts(int id) => _map.Drifts.Exists(drift => drift.Thing == id) ? Plenty : 0;

    private static Dictionary<int, int> Tally(IEnumerable<(int Id, int Count)> gifts) => gifts
        .Where(gift => gift.Count > 0)
        .GroupBy(gift => gift.Id)
        .ToDictionary(same => same.Key, same => Math.Min(Plenty, same.Sum(gift => gift.Count)));

    private static bool CanMerge(Row? thing) => (thing?.Int("state") & Merges) > 0;

    /// <summary>What so many draws give, unless the cell leaves it to chance.</summary>
    private static IEnumerable<(int, int)> Sure(Row row, string column, int draws) =>
        row.Text(column).Contains('|') ? [] : row.Weighted(column).Select(item => (item.Id, item.Count * draws));

    private IEnumerable<(int, int)> Gifts(int id, int count)
    {
        var shooed = Endurance > 0 ? count : 0;
        if (Element(id) is not { } thing)
            return _tables["world_npc"][id] is { } creature ? Sure(creature, "death_reward", shooed) : [];
        // A building site names its building as its merge.
        var merged = CanMerge(thing) ? count / 5 * 2 + count % 5 / 3 : Math.Min(count, Endurance);
        return [.. Sure(thing, "merge", merged), .. Sure(thing, "death_reward", shooed), .. Products(thing, count)];
    }

    private IEnumerable<(int, int)> Products(Row thing, int count)
    {
        if (Producer(thing) is not { } producer)
            return [];
        var life = LifeOf(producer);
        return
        [
            .. Sure(producer, "click_produce", count * TapsOf(producer)),
            .. Sure(producer, "collect_produce", Math.Min(count * life, Endurance)),
            .. Sure(producer, "auto_produce", count * life),
            (producer.Int("next_id"), producer.Int("next_id") > 0 ? count : 0),
        ];
    }

    private static int LifeOf(Row producer) =>
        producer.Int("count") is > 0 and < Plenty and var uses ? uses : Plenty;

    private static int TapsOf(Row producer) =>
        Math.Min(LifeOf(producer), producer.List("click_limit").DefaultIfEmpty().Min());

    private Row? Element(int id) => _tables["world_element"][id];

    private Row? Producer(Row thing) => _tables["world_fission"][thing.Int("fission_id")];
}
