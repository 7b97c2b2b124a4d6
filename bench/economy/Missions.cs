using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>The three missions of the camp and the tasks of the day.</summary>
internal sealed class Missions(Rules rules, Island island)
{
    private readonly Task?[] _slots = [Start(rules, island, 10001), Start(rules, island, 20001), Start(rules, island, 30001)];
    private List<Task> _today = [];
    private int _weekStars;

    public int Finished { get; private set; }

    /// <summary>Some mission waits for a bigger building of this kind.</summary>
    public bool AskFor(int kind) =>
        _slots.Any(task => task?.Row.Int("sort") == (int)MissionSort.Had && rules.Thing(task.Row.Int("param_id")).Int("kind") == kind);

    public void NewDay(int day)
    {
        _weekStars = day % 7 == 0 ? 0 : _weekStars;
        _today = [.. rules["dailytask"].Rows.Select(row => Start(rules, island, Draw(row))!)];
    }

    public void Claim()
    {
        for (var slot = 0; slot < 3; slot++)
            while (_slots[slot] is { } task && IsDone(task))
            {
                Finished++;
                island.News++;
                island.Add(task.Row.Int("reward"));
                _slots[slot] = Start(rules, island, task.Row.Int("next_id"));
            }
        foreach (var task in _today.Where(IsDone).ToArray())
        {
            _today.Remove(task);
            island.Gift(task.Row.Int("reward"));
            _weekStars++;
            var gifts = rules["dailytask_active"][(island.Land.OpenAreas + 1) / 10 + 1]!;
            var dayStars = 5 - _today.Count;
            if (dayStars is 1 or 3 or 5)
                island.Gift(gifts.Int($"reward{(dayStars + 1) / 2}"));
            if (_weekStars is 15 or 30)
                island.Gift(gifts.Int($"reward{3 + _weekStars / 15}"));
        }
    }

    private int Draw(Row row) => rules.Draw([.. row.List("mission_id").Zip(row.List("weight"), (id, weight) => new[] { id, 1, weight })
        .Where(task => rules["world_mission"][task[0]]!.Int("mist") <= island.Land.OpenAreas + 1)]).Id;

    private static Task? Start(Rules rules, Island island, int id)
    {
        if (rules["world_mission"][id] is not { } row)
            return null;
        var task = new Task(row, 0);
        return (MissionSort)row.Int("sort") switch
        {
            MissionSort.Have => task with { Start = Count(island, task) - island[row.Int("param_id")] },
            MissionSort.Had or MissionSort.LandAwake or MissionSort.Light => task,
            _ => task with { Start = Count(island, task) },
        };
    }

    private bool IsDone(Task task) =>
        task.Row.Int("mist") <= island.Land.OpenAreas + 1 && Count(island, task) - task.Start >= task.Row.Int("param_value");

    private static long Count(Island island, Task task)
    {
        var of = task.Row.Int("param_id");
        return (MissionSort)task.Row.Int("sort") switch
        {
            MissionSort.Have or MissionSort.Had => island.Done(Deed.Get, of),
            MissionSort.LandAwake => island.Done(Deed.WakeLand),
            MissionSort.Light => island.Light,
            var sort => island.Done((Deed)sort, of),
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
