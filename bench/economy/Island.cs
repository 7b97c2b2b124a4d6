/*
 * Holds the player's stock by id and a tally of deeds, which the missions and the daily figures
 * read. Things enter through Add, which opens boxes and finishes building sites on the spot
 * instead of storing them. Merge takes from the stock, adds the results and passes their blessing
 * to Bless, which wakes land; the things on woken tiles come back through Add. Taking a thing away
 * leaves the tally of what was got untouched.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>What a mission can count, numbered as in its `sort`.</summary>
internal enum Deed
{
    /// <summary>
    /// Missions casts the sort of a mission straight to this enum, so a changed number would make
    /// it count something else.
    /// </summary>
    Get = 3,
    CatchDrifting = 10,
    Earn = 12,
    OpenOrb = 14,
    Build = 15,
    WakeLand = 16,
    RaiseWorker = 19,
    OpenHamper = 20,
    Merge = 24,
    MergeWorkers = 25,
    WinLevel = 26,
    Gather = 28,
    MergeFive = 30,
    Spend = 36,
    LiftMist = 37,
}

/// <summary>What a player has, and everything done so far.</summary>
internal sealed class Island(Rules rules, Land land)
{
    /// <summary>
    /// Sorted, so that Merge begins with the lowest id. An id stays here with a count of zero once
    /// used up, which is why Lying filters.
    /// </summary>
    private readonly SortedDictionary<int, int> _things = [];
    /// <summary>
    /// Of is the thing, level or currency concerned, or 0 for deeds counted as a whole. The tally
    /// under 0 is not a sum of the others.
    /// </summary>
    private readonly Dictionary<(Deed Deed, int Of), long> _deeds = [];

    public Land Land => land;

    public int[] Purse { get; } = [rules.Core("InitWood"), rules.Core("InitCoin"), rules.Core("InitGem")];

    public int Light => _things.Where(thing => Rules.IsWorker(thing.Key)).Sum(thing => thing.Value * rules.Thing(thing.Key).Int("dragonpower"));

    /// <summary>Tiles that things lie on.</summary>
    public int FullTiles => Lying.Sum(thing => thing.Count * thing.Row.Int("width") * thing.Row.Int("height"));

    /// <summary>The day's news: first-time things, new land, won levels, finished missions.</summary>
    public int News { get; set; }

    public double Blessing { get; private set; }

    private IEnumerable<(int Id, int Count, Row Row)> Lying =>
        _things.Where(thing => thing.Value > 0 && !Rules.IsWorker(thing.Key)).Select(thing => (thing.Key, thing.Value, rules.Thing(thing.Key)));

    public int this[int id] => _things.GetValueOrDefault(id);

    /// <summary>
    /// The array is a copy, so a caller may add and take things while going through it; Workers is
    /// lazy and doesn't allow that.
    /// </summary>
    public IEnumerable<(int Id, int Count, Row Row)> Things(Func<Row, bool> which) => Lying.Where(thing => which(thing.Row)).ToArray();

    public IEnumerable<Row> Workers() =>
        _things.Where(thing => Rules.IsWorker(thing.Key)).SelectMany(thing => Enumerable.Repeat(rules.Thing(thing.Key), thing.Value));

    public long Done(Deed deed, int of = 0) => _deeds.GetValueOrDefault((deed, of));

    public void Do(Deed deed, int of = 0, long times = 1) => _deeds[(deed, of)] = Done(deed, of) + times;

    public static bool IsBuilding(Row row) => row.Int("kind") is ElementKind.House or ElementKind.WoodStore or ElementKind.CoinStore;

    /// <summary>Adds what comes in a bubble.</summary>
    public void Gift(int id, int count = 1)
    {
        Do(Deed.OpenOrb);
        Add(id, count);
    }

    /// <summary>
    /// The caller must make sure that there are enough; nothing here stops the count from going
    /// below zero.
    /// </summary>
    public void Take(int id, int count = 1) => _things[id] -= count;

    public void Add(int id, int count = 1)
    {
        var row = rules.Thing(id);
        if (row.Int("kind") == ElementKind.Box)
        {
            for (var i = 0; i < count; i++)
                OpenBox(row.Int("params"));
            return;
        }
        if (row.Int("kind") == ElementKind.BuildSite)
        {
            // The site itself is never stored. One draw decides for the whole count, so all of
            // them become the same building.
            Do(Deed.Build, id, count);
            Add(rules.Draw(row.Text("merge")).First().Id, count);
            return;
        }
        // Has to be asked before the deed is noted, or no thing would ever be new.
        if (Done(Deed.Get, id) == 0)
            News++;
        Do(Deed.Get, id, count);
        if (Rules.IsWorker(id))
            Do(Deed.RaiseWorker, row.Int("level"), count);
        _things[id] = this[id] + count;
    }

    /// <summary>Merges whatever there are enough of; three will do for buildings, they are dear.</summary>
    public void Merge(int group)
    {
        // The search starts afresh after each merge, because results change the stock and may
        // complete a lower or higher group. An id of 0 means that none was found.
        while (_things.Keys.FirstOrDefault(id => CanMerge(id, group)) is > 0 and var id)
        {
            var size = GroupOf(id, group);
            Take(id, size);
            Do(Rules.IsWorker(id) ? Deed.MergeWorkers : Deed.Merge);
            if (size == 5 && !Rules.IsWorker(id))
                Do(Deed.MergeFive);
            // Three things give one draw of results and five give two, as 5 / 2 is 2; ten things
            // merged by fives thus give four draws.
            for (var i = 0; i < size / 2; i++)
                foreach (var (result, count) in rules.Draw(rules.Thing(id).Text("merge")))
                {
                    Add(result, count);
                    Bless(rules.Thing(result).Int("blessing_value"));
                }
        }
    }

    public void Bless(double amount)
    {
        Blessing += amount;
        // Pour is lazy and wakes tiles only as it is read, so the array makes it finish before any
        // thing is added. Tiles that needed no blessing don't count as woken.
        foreach (var tile in Land.Pour(amount).ToArray())
        {
            if (tile.Blessing > 0)
                Do(Deed.WakeLand);
            if (tile.Thing != 0)
                Add(tile.Thing);
        }
    }

    private bool CanMerge(int id, int group) => this[id] >= GroupOf(id, group) && rules.Thing(id).Has("merge");

    private int GroupOf(int id, int group) => IsBuilding(rules.Thing(id)) ? 3 : group;

    private void OpenBox(int kind)
    {
        var row = rules["world_box_kind"][kind]!;
        Do(Deed.OpenHamper);
        if (row.Int("price") == 0)
            Do(Deed.OpenOrb);
        // The second number of a box is the area it needs: with two areas open, boxes up to 3 take
        // part in the draw.
        var boxes = Rules.Items(row.Text("reward")).Where(box => box[1] <= Land.OpenAreas + 1).ToArray();
        var box = rules["world_box"][rules.Draw(boxes).Id]!;
        for (var list = 1; list <= 5; list++)
            for (var i = box.Int($"count{list}"); i > 0; i--)
                foreach (var (id, count) in rules.Draw(box.Text($"reward{list}")))
                    Add(id, count);
    }
}
