/*
 * Reads the loaded world through Stage and turns it into text, without changing anything. Describe
 * draws the land row by row, two characters to a tile: Ground tells its state and Sign what lies
 * on it, with a key below that uses the same letters. Summarize puts counts and names into a
 * single line instead. Both need a world to be loaded.
 */
using System.Text;
using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>The loaded world in letters, for the message of a test that fails.</summary>
public static class Situation
{
    public static string Describe()
    {
        var world = Stage.World;
        var text = new StringBuilder();
        // An empty slot gives null, which OfType drops.
        foreach (var mission in Enumerable.Range(0, 4).Select(world.MissionSys.GetMission).OfType<MissionInfo>())
            text.AppendLine(
                $"slot {mission.Index}: {mission.ID} {mission.Type} {mission.ParamID} {mission.FormatProgress()}");

        // A thing's place in this sorted list decides its letter, so the map and its key must both
        // use this list.
        var ids = Stage.Things.Select(static thing => thing.ElementID).Distinct().Order().ToList();
        // Has to match the characters in Ground; a blank there means no land.
        text.AppendLine("land: . awake, - asleep, = deep asleep, # mist");
        for (var y = 0; y < world.Height; y++)
        {
            for (var x = 0; x < world.Width; x++)
                text.Append(Ground(new Vector2Int(x, y))).Append(Sign(ids.IndexOf(Stage.IdAt(new Vector2Int(x, y)))));
            text.AppendLine();
        }

        text.AppendLine(string.Join(", ", ids.Select(static (id, i) => $"{Sign(i)} {id} x{Stage.TilesOf(id).Count}")));
        var orbs = world.GetLootOrbLayer().GetLootOrbList().SelectMany(static orb => orb.Info.ItemList);
        text.AppendLine($"in orbs: {string.Join(' ', orbs.Select(static item => item.ID))}");
        text.AppendLine($"workers and grumbles: {string.Join(' ', Stage.Workers.Select(static npc => npc.NpcID))}");
        return text.ToString();
    }

    /// <summary>In a line: the goal, the room, what lies there, and what may still come.</summary>
    public static string Summarize()
    {
        var (world, map) = (Stage.World, new Glance());
        var goal = world.MissionSys.GetMission(0);
        var orbs = world.GetLootOrbLayer().GetLootOrbList().SelectMany(static orb => orb.Info.ItemList)
            .Select(static item => item.ID);
        var drifts = world.GetMapData().FloatingData.Select(static drift =>
            $"{Name(drift.ElementID)} every {drift.MinInterval:0}-{drift.MaxInterval:0} s");
        return $"goal {goal?.Type} {Name(goal?.ParamID ?? 0)} {goal?.FormatProgress()}; "
            + $"{map.Free.Count} of {map.Land.Count} tiles free; awake: {List(Ids(map.Awake))}; "
            + $"asleep: {List(Ids(map.Things.Except(map.Awake)))}; in bubbles: {List(orbs)}; "
            + $"by air: {string.Join(", ", drifts)}";

        // These local helpers turn things into ids and ids into counted names: 7, 9, 7 becomes the
        // name of 7 with x2, then that of 9 with x1.
        static IEnumerable<int> Ids(IEnumerable<ElementMainEntity> things) =>
            things.Select(static thing => thing.ElementID);

        static string List(IEnumerable<int> ids) => string.Join(
            ", ", ids.CountBy(static id => id).Select(static kind => $"{Name(kind.Key)} x{kind.Value}"));

        static string Name(int id) => $"{WorldHelper.GetElementOrNpcName(id)} ({id})";
    }

    /// <summary>
    /// 0 to 25 give a to z, 26 to 51 give A to Z. IndexOf's -1, for a tile whose id isn't listed,
    /// gives a blank.
    /// </summary>
    private static char Sign(int index) => index < 0 ? ' ' : (char)(index < 26 ? 'a' + index : 'A' + index - 26);

    /// <summary>
    /// The order matters: a tile without stone is blank whatever else holds, and mist hides the
    /// unlock state. That state's number is the index into the three characters, so a change to the
    /// enum's values changes the map.
    /// </summary>
    private static char Ground(Vector2Int tile) =>
        !Stage.World.GetStoneLayer().HasData(tile) ? ' '
        : Stage.World.IsFogPosition(tile) ? '#'
        : ".-="[(int)Stage.World.UnlockSys.GetUnlockState(tile)];
}
