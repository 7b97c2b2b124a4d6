/*
 * Holds a finished map against the element and mission tables and against fixed demands of the
 * game. Check() goes through the missions and drifts, the areas, the things on the tiles and the
 * steps of the solutions, and adds the camp's own demands for that world only. Each breach goes to
 * the report and the checks carry on, so one run can tell many faults; the map itself is not
 * changed.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Maps;

/// <summary>What the game takes for granted when it reads a map.</summary>
internal sealed class MapCheck(GameMap map, Table elements, Table missions, Place file, Report report)
{
    private const int LowestPaid = 253;
    private const int HighestPaid = 255;

    /// <summary>The tutorial's hand begins there.</summary>
    private static readonly (int X, int Y, int Thing) FirstPetal = (7, 27, 8001101);

    public void Check()
    {
        if (map.Missions.Count != 4)
            report.Error(file, "four missions wanted; 0 leaves a slot empty");
        foreach (var mission in map.Missions.Where(id => id != 0 && missions[id] is null))
            report.Error(file, $"there is no mission {mission}");
        foreach (var drift in map.Drifts.Where(drift => elements[drift.Thing] is null))
            report.Error(file, $"there is no thing {drift.Thing}");
        if (!map.Areas.Exists(area => area.Value == 0))
            report.Error(file, "an area with the sign . and the value 0 wanted: where the player begins");
        foreach (var area in map.Areas)
            Check(area);
        CheckThings();
        foreach (var step in map.Solutions.SelectMany(solution => solution.Steps))
            Check(step);
        if (map.World == World.Camp)
            CheckCamp();
    }

    private void CheckCamp()
    {
        var (x, y, thing) = FirstPetal;
        // Contains must come first, because reading a tile outside the array throws.
        if (!map.Contains(x, y) || map.Tiles[x, y].Thing != thing)
            report.Error(file, $"the tutorial wants {thing} at {x},{y}");
        for (var value = LowestPaid; value <= HighestPaid; value++)
            if (!map.Areas.Exists(area => area.Value == value))
                report.Error(file, $"the camp wants the paid area {value}");
        // Neighbours never yields 0, so the question is put from the side of the area with the
        // lower value. That way the start counts too: area 2 passes if it touches area 1 or the
        // start, but not if it touches only area 3.
        foreach (var area in map.Areas.Where(area => area.Value > 0))
            if (!map.Areas.Exists(other => other.Value < area.Value
                    && AreaShape.Neighbours(map, other).Contains(area.Value)))
                report.Error(area.Place, $"{area.Sign} touches no area before it, so its lock never shows");
    }

    private void Check(Area area)
    {
        // Find gives the first area with this value or this sign, so of two that clash the later
        // one is reported, at its own line.
        if (map.Areas.Find(other => other.Value == area.Value || other.Sign == area.Sign) != area)
            report.Error(area.Place, $"{area.Sign} {area.Value} is here already");
        if (area.Sign == '.' != (area.Value == 0))
            report.Error(area.Place, "the sign . and the value 0 belong together");
        // This compares two truths: being of the paid kind and having a value in the range. A paid
        // area 252 fails, and so does a mask with the value 254.
        if (area.Kind == AreaKind.Paid != area.Value is >= LowestPaid and <= HighestPaid)
            report.Error(area.Place, $"{LowestPaid} to {HighestPaid} are the paid areas");
        // The division drops the last digit: the seal 80011012 is opened by thing 8001101, so up
        // to ten areas can share one thing.
        if (area.IsSealed && elements[area.Value / 10] is null)
            report.Error(area.Place, $"there is no thing {area.Value / 10} to open it");
        // For the value 0 this also takes in clear water, which has no mist either.
        var tiles = map.Positions().Select(at => map.Tiles[at.X, at.Y]).Where(tile => tile.Area == area.Value)
            .ToArray();
        if (tiles.Length == 0)
            report.Error(area.Place, $"no tile belongs to {area.Sign}");
        // Only tiles that are Asleep need a blessing; those in deep sleep carry 0 and don't count
        // here.
        if (area.Blessing < 1 && tiles.Any(tile => tile.Sleep == Sleep.Asleep))
            report.Error(area.Place, $"{area.Sign} has sleeping land, but no `dry` blessing to wake it");
        // A lock stands on land; the first view may be centred on a pond.
        if (area.Anchor is var (x, y) && !(map.Contains(x, y) && (area.Value == 0 || map.Tiles[x, y].IsLand)))
            report.Error(area.Place, $"there is no land at {x},{y}");
        else if (area.IsSealed && (area.Anchor is not var (i, j) || map.Tiles[i, j].Area == area.Value))
            report.Error(area.Place, $"the seal of {area.Sign} wants a place `at` outside its own mist");
    }

    /// <summary>A parachute can be pulled over the water.</summary>
    private void Check(Step step)
    {
        // OfType drops the nulls, so a pull is tested only for where it begins.
        foreach (var (x, y) in new[] { step.From, step.Verb == Verb.Pull ? null : step.To }.OfType<(int, int)>())
            if (!map.Contains(x, y) || !map.Tiles[x, y].IsLand)
                report.Error(step.Place, $"there is no land at {x},{y}");
    }

    /// <summary>
    /// A thing is written on the tile with its lowest x and y and covers width by height tiles from
    /// there. All of them must be land, in the same area and not yet taken: a 2 by 2 thing at 3,4
    /// also takes 3,5 and 4,4 and 4,5.
    /// </summary>
    private void CheckThings()
    {
        var taken = new HashSet<(int, int)>();
        foreach (var (x, y) in map.Positions())
        {
            var tile = map.Tiles[x, y];
            if (tile.Thing == 0)
                continue;
            if (elements[tile.Thing] is not { } element)
            {
                // Columns are counted from 1 in the messages, while coordinates such as {i},{j}
                // are counted from 0.
                report.Error(map.Rows[y], $"column {x + 1}: there is no thing {tile.Thing}");
                continue;
            }
            // A size of 0 counts as 1, so that each thing covers at least its own tile.
            for (var i = x; i < x + Math.Max(1, element.Int("width")); i++)
                for (var j = y; j < y + Math.Max(1, element.Int("height")); j++)
                    if (!map.Contains(i, j) || !map.Tiles[i, j].IsLand)
                        report.Error(map.Rows[y], $"column {x + 1}: {tile.Thing} stands in the water at {i},{j}");
                    else if (map.Tiles[i, j].Area != tile.Area)
                        report.Error(map.Rows[y], $"column {x + 1}: {tile.Thing} lies in two areas");
                    else if (!taken.Add((i, j)))
                        report.Error(map.Rows[y], $"column {x + 1}: {tile.Thing} covers another thing at {i},{j}");
        }
    }
}
