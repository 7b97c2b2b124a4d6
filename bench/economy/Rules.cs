/*
 * Reads the game's tables on first request and keeps them, and rolls the weighted draws. Callers
 * look rows up by table name and id, or core numbers by key, while cells with lists are parsed
 * anew at each draw. One seeded generator serves each draw, so a run repeats only while the order
 * of draws stays the same.
 */
using System.Globalization;
using System.Text.Json;
using Tolvan.Content;
using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>The game's tables and the luck of one player.</summary>
internal sealed class Rules(string contentFolder, int seed)
{
    private readonly Dictionary<string, Table> _tables = [];
    private readonly JsonElement _core = JsonDocument.Parse(File.ReadAllText(Path.Combine(contentFolder, "data/data/core_data.json"))).RootElement;
    private readonly Random _luck = new(seed);

    public Table this[string name]
    {
        get
        {
            if (!_tables.TryGetValue(name, out var table))
                _tables.Add(name, table = TableSource.Read(contentFolder, name, new Report()) ?? throw new FileNotFoundException(name));
            return table;
        }
    }

    public int Core(string key) => _core.GetProperty(key).GetInt32();

    public static bool IsWorker(int id) => id < 10_000;

    public Row Thing(int id) => this[IsWorker(id) ? "world_npc" : "world_element"][id] ?? throw new KeyNotFoundException($"{id}");

    /// <summary>One item of every weighted list in the cell: lists stand between &amp;, items (id, count, weight) between |.</summary>
    public IEnumerable<(int Id, int Count)> Draw(string cell) =>
        cell.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(list => Draw(Items(list)));

    public (int Id, int Count) Draw(IReadOnlyList<int[]> items)
    {
        // With weights 3 and 1 the roll is 0 to 3: a roll of 2 falls to -1 at the first item, a
        // roll of 3 only at the second. An empty list, or one without weight, makes First throw.
        var left = _luck.Next(items.Sum(item => item[2]));
        var drawn = items.First(item => (left -= item[2]) < 0);
        return (drawn[0], drawn[1]);
    }

    public static List<int[]> Items(string list) =>
        [.. list.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(item => item.Split(',').Select(part => int.Parse(part, CultureInfo.InvariantCulture)).ToArray())];
}
