/*
 * Follows three chains of missions and a set of tasks that NewDay replaces. Start notes where the
 * island's tally stands, and IsDone compares the growth since then with what the mission asks.
 * Claim hands out the rewards and moves each chain on, so it has to be called after the island has
 * changed.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>The three missions of the camp and the tasks of the day.</summary>
internal sealed class Missions
{
    private readonly Rules _rules;
    private readonly Island _island;
    /// <summary>
    /// A slot is null once its chain has ended, that is, when the next id has no row.
    /// </summary>
    private readonly Task?[] _slots;
    private List<Task> _today = [];
    private int _weekStars;

    public Missions(Rules rules, Island island)
    {
        _rules = rules;
        _island = island;
        _slots = [Start(10001), Start(20001), Start(30001)];
    }

    public int Finished { get; private set; }

    /// <summary>Some mission waits for a bigger building of this kind.</summary>
    public bool AskFor(int kind) =>
        _slots.Any(task => task?.Row.Int("sort") == (int)MissionSort.Had && _rules.Thing(task.Row.Int("param_id")).Int("kind") == kind);

    public void NewDay(int day)
    {
        _weekStars = day % 7 == 0 ? 0 : _weekStars;
        _today = [.. _rules["dailytask"].Rows.Select(row => Start(Draw(row))!)];
    }

    public void Claim()
    {
        for (var slot = 0; slot < 3; slot++)
            while (_slots[slot] is { } task && IsDone(task))
            {
                Finished++;
                _island.News++;
                _island.Add(task.Row.Int("reward"));
                _slots[slot] = Start(task.Row.Int("next_id"));
            }
        // The array fixes the finished tasks first, since the loop removes from the list; a task
        // completed by one of these gifts waits for the next call.
        foreach (var task in _today.Where(IsDone).ToArray())
        {
            _today.Remove(task);
            _island.Gift(task.Row.Int("reward"));
            _weekStars++;
            // Rows change by tens of areas: 8 open areas give 9 / 10 + 1 = 1, and 9 give 2.
            var gifts = _rules["dailytask_active"][(_island.Land.OpenAreas + 1) / 10 + 1]!;
            // Relies on five tasks a day. Stars 1, 3 and 5 lead to reward1 to reward3, and 15 and
            // 30 in the week to reward4 and reward5.
            var dayStars = 5 - _today.Count;
            if (dayStars is 1 or 3 or 5)
                _island.Gift(gifts.Int($"reward{(dayStars + 1) / 2}"));
            if (_weekStars is 15 or 30)
                _island.Gift(gifts.Int($"reward{3 + _weekStars / 15}"));
        }
    }

    /// <summary>
    /// Builds triples of id, count 1 and weight, and leaves out missions whose land is still too
    /// far off.
    /// </summary>
    private int Draw(Row row) => _rules.Draw([.. row.List("mission_id").Zip(row.List("weight"), (id, weight) => new[] { id, 1, weight })
        .Where(task => _rules["world_mission"][task[0]]!.Int("mist") <= _island.Land.OpenAreas + 1)]).Id;

    private Task? Start(int id)
    {
        if (_rules["world_mission"][id] is not { } row)
            return null;
        var task = new Task(row, 0);
        // Have credits what is held now: with 8 got so far and 3 held it starts at 5, so a demand
        // for 4 needs one more. The next three count from zero, past progress included, and all
        // others only from now on.
        return (MissionSort)row.Int("sort") switch
        {
            MissionSort.Have => task with { Start = Count(task) - _island[row.Int("param_id")] },
            MissionSort.Had or MissionSort.LandAwake or MissionSort.Light => task,
            _ => task with { Start = Count(task) },
        };
    }

    private bool IsDone(Task task) =>
        task.Row.Int("mist") <= _island.Land.OpenAreas + 1 && Count(task) - task.Start >= task.Row.Int("param_value");

    private long Count(Task task)
    {
        // Have and Had read what was ever got, so merging a thing away doesn't undo progress.
        var of = task.Row.Int("param_id");
        return (MissionSort)task.Row.Int("sort") switch
        {
            MissionSort.Have or MissionSort.Had => _island.Done(Deed.Get, of),
            MissionSort.LandAwake => _island.Done(Deed.WakeLand),
            MissionSort.Light => _island.Light,
            var sort => _island.Done((Deed)sort, of),
        };
    }

    private enum MissionSort
    {
        Have = 5,
        LandAwake = 13,
        Light = 27,
        Had = 32,
    }

    private sealed record Task(Row Row, long Start);
}
