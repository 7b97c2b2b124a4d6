/*
 * Checks the maps against the tables: the camp needs the areas that exp names, a level must be
 * winnable from what lies on its map, and an island needs enough missions. CheckCamp, CheckLevel
 * and CheckIsland each look for the map's file first and read it only if it exists. The last two
 * build a MapStock of what the map can yield and end in CheckMists, which reports what FaultOfMist
 * finds.
 */
using Tolvan.Content.Maps;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>
/// Every world that can be entered has its map, and a level's map holds enough for its missions. What a map must be in
/// itself, its compiler checks.
/// </summary>
internal sealed class MapRules(TableSet tables, Report report, string contentFolder) : RuleSet(tables, report)
{
    public override void Check()
    {
        // Without an exp table there are no steps to compare, so the camp's map isn't asked for
        // either.
        if (Tables.Find("exp") is not null)
            CheckCamp();
        foreach (var level in Tables["common_level"].Rows.Concat(Tables["challenge_level"].Rows))
            CheckLevel(level);
        // Several happenings may share an island. Only the first row for each map is checked,
        // mission_tier included.
        foreach (var happening in Tables["active"].Rows.DistinctBy(row => row.Int("map")))
            CheckIsland(happening);
    }

    private void CheckCamp()
    {
        var file = MapSource.FileOf(contentFolder, World.Camp);
        if (!File.Exists(file.Path))
            Report.Error(new Place(file.Shown, 0), "the camp's map is missing");
        else if (MapSource.Read(contentFolder, World.Camp) is { } camp)
            foreach (var step in Tables["exp"].Rows)
                Must(step, "id", "the camp has no such area", camp.Areas.Exists(area => area.Value == step.Id));
    }

    private void CheckLevel(Row level)
    {
        var file = MapSource.FileOf(contentFolder, level.Int("map_id"));
        Must(level, "map_id", $"{file.Shown} is missing", File.Exists(file.Path));
        // A map that is absent or yields nothing when read ends the check, as the rest needs its
        // contents.
        if (!File.Exists(file.Path) || MapSource.Read(contentFolder, level.Int("map_id")) is not { } map)
            return;
        var place = new Place(file.Shown, 0);
        var stock = new MapStock(map, Tables);
        // An empty list gives 0 as well, so no mission and a first mission of 0 are reported
        // alike.
        if (map.Missions.FirstOrDefault() == 0)
            Report.Error(place, "the first mission is the goal, and a level needs one");
        // Ids without a mission row drop out here. A null count means that the sort can't be
        // counted, which differs from a reach of 0: that one is compared with param_value.
        foreach (var mission in map.Missions.Select(Mission).OfType<Row>())
            if (new MissionReach(mission, stock).Count() is not { } reach)
                Report.Error(place, $"mission {mission.Id}: sort {mission.Int("sort")} can't be counted from a map");
            else if (reach < mission.Int("param_value"))
                Report.Error(place,
                    $"mission {mission.Id} asks for {mission.Int("param_value")}, the map holds {reach}");
        CheckMists(map, stock);
    }

    private void CheckIsland(Row happening)
    {
        var file = MapSource.FileOf(contentFolder, happening.Int("map"));
        Must(happening, "map", $"{file.Shown} is missing", File.Exists(file.Path));
        if (!File.Exists(file.Path) || MapSource.Read(contentFolder, happening.Int("map")) is not { } map)
            return;
        // Holds the missions reached from any start. Add returns false for one already seen, which
        // ends a loop in next_id and counts shared tails once: 5 to 6 to 7 and 9 to 6 make four.
        // The first mission of the map is left out as a start.
        var missions = new HashSet<int>();
        foreach (var first in map.Missions.Skip(1))
            for (var next = Mission(first); next is not null && missions.Add(next.Id);)
                next = Mission(next.Int("next_id"));
        Must(happening, "mission_tier", $"the island has only {missions.Count} missions",
            happening.Int("mission_tier") <= missions.Count);
        CheckMists(map, new MapStock(map, Tables));
    }

    private void CheckMists(GameMap map, MapStock stock)
    {
        // Areas with value 0 or less have no mist to lift and are skipped.
        foreach (var area in map.Areas.Where(area => area.Value > 0))
            if (FaultOfMist(map, area, stock) is { } fault)
                Report.Error(area.Place, $"{area.Sign} {fault}");
    }

    /// <summary>
    /// Returns the first fault found, or null if the mist can be lifted. The order matters: later
    /// tests use the seal's tile, which is known to exist only after the second.
    /// </summary>
    private static string? FaultOfMist(GameMap map, Area area, MapStock stock)
    {
        if (!area.IsSealed)
            return "would open by the light of the camp: in a level mist needs `mask` or `hedge`";
        // Contains must come before the tile is read, since an anchor may lie outside the map.
        if (area.Anchor is not var (x, y) || !map.Contains(x, y)
            || map.Tiles[x, y] is not { Thing: 0, Sleep: not Sleep.Deep } tile)
            return "needs its seal `at` a bare tile that is not deep asleep";
        if (stock.Opens(area.Value))
            return null;
        // The mist doesn't open, so this tells why. If the area under the seal opens, the seal can
        // be reached and only its thing is lacking; otherwise the seal itself is out of reach.
        return stock.Opens(tile.Area)
            ? $"wants {area.Value / 10} on its seal, and there is none to be had"
            : "has its seal under another mist that never lifts";
    }
}
