/*
 * Checks single missions and the chains they form through next_id. CheckMission looks at every
 * row: what param_id names, and whether mist suits the sort. CheckSlot then follows each of the
 * three slots from its first id, passes each mission met to CheckSlotMission, and reports rows in
 * the slot's id range that the walk never reached. The sort lists at the top decide which rules
 * apply to a mission.
 */
using Tolvan.Content.Tables;
using static Tolvan.Content.Lint.Rules.MissionType;

namespace Tolvan.Content.Lint.Rules;

internal sealed class MissionRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    /// <summary>
    /// Missions from this id on are outside the rules on row order and mist.
    /// </summary>
    private const int FirstAlwaysOn = 50000;

    private static readonly int[] SlotStarts = [10001, 20001, 30001];

    /// <summary>What starts from the things the player has, if the mission counts at that moment.</summary>
    private static readonly int[] StartsFromState =
        [HaveElement, HaveNpc, HaveUnlockStone, HavePoint, HaveDragonPower, HadElement];

    private static readonly int[] CountsThings =
    [
        MergeElement, GetElement, HaveElement, MergeFiveElement, ForceCollectWork, GetFloating, ClickProduce,
        BuildWork, AutoProduce, OpenBox, GetResElement, OpenBlessingOrb, CollectWork, HadElement, MergeNpc, GetNpc,
        HaveNpc, MergeFiveNpc, HadNpc,
    ];

    public override void Check()
    {
        var missions = Tables["world_mission"].Rows;
        var inSlots = missions.Where(mission => mission.Id < FirstAlwaysOn);
        // Neighbours are compared, so two equal ids fail as well as a falling one.
        foreach (var (mission, next) in inSlots.Zip(inSlots.Skip(1)))
            Must(next, "id", "the rows must be sorted by id", mission.Id < next.Id);
        foreach (var mission in missions)
            CheckMission(mission);
        MustEnd("world_mission", "next_id", mission => mission.Int("next_id"));
        foreach (var start in SlotStarts)
            CheckSlot(start);
    }

    private void CheckMission(Row mission)
    {
        var (sort, target) = (mission.Int("sort"), mission.Int("param_id"));
        // The test for a chain is made before ==, so this compares two booleans: the flag must be
        // true exactly when param_id is a chain.
        if (CountsThings.Contains(sort))
            Must(mission, "is_chainid", "true goes with a chain in param_id, false with a single thing",
                mission.Bool("is_chainid") == Chain(target) is not null);
        // A param_id that is no element passes here, which lets chains through.
        Must(mission, "param_id", $"things count by their type, so name {Element(target)?.Int("type_id")}",
            !CountsThings.Contains(sort) || Element(target) is not { } thing || thing.Int("type_id") == target);
        if (StartsFromState.Contains(sort) && mission.Id < FirstAlwaysOn)
            Must(mission, "mist", $"sort {sort} counts what the player has only with 0 here", mission.Int("mist") == 0);
        Must(mission, "mist", $"the camp has {World.CampAreas(Tables)} areas",
            mission.Id >= FirstAlwaysOn || mission.Int("mist") <= World.CampAreas(Tables));
    }

    private void CheckSlot(int start)
    {
        // Keeps the ids already visited. It stops the walk if next_id leads back, and afterwards
        // tells which rows were never reached.
        var chain = new HashSet<int>();
        for (var mission = Mission(start);
            mission is not null && chain.Add(mission.Id);
            mission = Mission(mission.Int("next_id")))
            CheckSlotMission(mission, start);
        // The range is 5000 ids wide: from 10001 it runs to 15000.
        foreach (var mission in Tables["world_mission"].Rows
            .Where(mission => mission.Id >= start && mission.Id < start + 5000))
            Must(mission, "id", $"no mission from {start} on leads here", chain.Contains(mission.Id));
    }

    private void CheckSlotMission(Row mission, int start)
    {
        var sort = mission.Int("sort");
        Must(mission, "reward", "must be an element", Element(mission.Int("reward")) is not null);
        // Only the slot's first mission is held to this; later ones may count what the player has.
        Must(mission, "sort", $"{sort} can't be first in a slot that is still shut",
            mission.Id != start || !StartsFromState.Contains(sort));
        Must(mission, "sort", "levels are won while the camp is not there to count them", sort != CompleteLevel);
        // HaveElement counts what is there now, and a unique thing may have moved on to its next
        // step. HadElement, the 32 in the message, is not refused.
        Must(mission, "sort", "there is only one of it, and it may be past that: use 32",
            sort != HaveElement || !IsUnique(mission.Int("param_id")));
    }

    /// <summary>
    /// Unique is either a thing of kind ElementUp or one that some step of world_elementup leads
    /// to.
    /// </summary>
    private bool IsUnique(int element) =>
        Element(element)?.Int("kind") == ElementKind.ElementUp
        || Tables["world_elementup"].Rows.Any(step => step.Int("next_id") == element);
}
