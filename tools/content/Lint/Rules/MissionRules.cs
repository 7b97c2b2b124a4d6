using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class MissionRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int HaveElement = 5;
    private const int WinLevel = 26;
    private const int FirstAlwaysOn = 50000;

    private static readonly int[] SlotStarts = [10001, 20001, 30001];

    /// <summary>What starts from the things the player has, if the mission counts at that moment.</summary>
    private static readonly int[] StartsFromState = [HaveElement, 6, 13, 18, 27, 32];

    private static readonly int[] CountsThings = [1, 3, HaveElement, 7, 9, 10, 11, 15, 17, 21, 22, 23, 29, 32, 2, 4, 6, 8, 33];

    public override void Check()
    {
        var missions = Tables["world_mission"].Rows;
        foreach (var (mission, next) in missions.Zip(missions.Skip(1)))
            Must(mission.Id < next.Id, next, "id", "the rows must be sorted by id");
        foreach (var mission in missions)
            CheckMission(mission);
        MustEnd("world_mission", "next_id", mission => mission.Int("next_id"));
        foreach (var start in SlotStarts)
            CheckSlot(start);
    }

    private void CheckMission(Row mission)
    {
        var (sort, target) = (mission.Int("sort"), mission.Int("param_id"));
        if (CountsThings.Contains(sort))
            Must(mission.Bool("is_chainid") == Find("chain", target) is not null, mission, "is_chainid", "true goes with a chain in param_id, false with a single thing");
        if (StartsFromState.Contains(sort) && mission.Id < FirstAlwaysOn)
            Must(mission.Int("mist") == 0, mission, "mist", $"sort {sort} counts what the player has only with 0 here");
        Must(mission.Id >= FirstAlwaysOn || mission.Int("mist") <= World.CampAreas(Tables), mission, "mist", $"the camp has {World.CampAreas(Tables)} areas");
    }

    private void CheckSlot(int start)
    {
        var chain = new HashSet<int>();
        for (var mission = Find("world_mission", start); mission is not null && chain.Add(mission.Id); mission = Find("world_mission", mission.Int("next_id")))
            CheckSlotMission(mission, start);
        foreach (var mission in Tables["world_mission"].Rows.Where(mission => mission.Id >= start && mission.Id < start + 5000))
            Must(chain.Contains(mission.Id), mission, "id", $"no mission from {start} on leads here");
    }

    private void CheckSlotMission(Row mission, int start)
    {
        var sort = mission.Int("sort");
        Must(mission.Int("next_id") == 0 || mission.Int("next_id") == mission.Id + 1, mission, "next_id", "must be the next id, or 0 at the end");
        Must(Find("world_element", mission.Int("reward")) is not null, mission, "reward", "must be an element");
        Must(mission.Id != start || !StartsFromState.Contains(sort), mission, "sort", $"{sort} can't be first in a slot that is still shut");
        Must(sort != WinLevel, mission, "sort", "levels are won while the camp is not there to count them");
        Must(sort != HaveElement || !IsUnique(mission.Int("param_id")), mission, "sort", "there is only one of it, and it may be past that: use 32");
    }

    private bool IsUnique(int element) =>
        Find("world_element", element)?.Int("kind") == ElementKind.Upgradable || Tables["world_elementup"].Rows.Any(step => step.Int("next_id") == element);
}
