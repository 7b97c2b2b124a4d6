/*
 * Warns of things and workers that a player can't get. Check gathers starting points from the
 * tables and the maps, adds the gifts they lead to, and reports what is still not found.
 * SchemaCheck records gifts in References while it reads cells, so they must be in before GiftsOf
 * is asked.
 */
using Tolvan.Content.Maps;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Every thing and every worker can be met: on a map, as a reward, or by way of one that can.</summary>
internal sealed class OriginRules(
    TableSet tables, Report report, References references, IReadOnlyList<TableSchema> schemas, string contentFolder)
    : RuleSet(tables, report)
{
    private static readonly string[] Met = ["world_element", "world_npc"];

    /// <summary>Their rows give nothing until something leads to them, or the game asks for them by id.</summary>
    private static readonly string[] Reached =
        [.. Met, "world_fission", "world_box", "world_box_kind", "world_orb", "world_elementup"];

    public override void Check()
    {
        HashSet<(string Table, int Id)> found = [.. schemas.SelectMany(Origins), .. ThingsOnMaps()];
        found.UnionWith(references.GiftsOf(found));
        foreach (var table in Met)
            foreach (var row in Tables[table].Rows.Where(row => !found.Contains((table, row.Id))))
                Report.Warning(row.Place, $"id: {row.Id} comes from nowhere");
    }

    /// <summary>
    /// Tables in Reached count only with the ids that the schema fixes, the others with all their
    /// rows. A range from 5 to 7 has 7 - 5 + 1 = 3 ids: 5, 6 and 7.
    /// </summary>
    private IEnumerable<(string, int)> Origins(TableSchema schema)
    {
        var ids = Reached.Contains(schema.Name)
            ? schema.FixedRows.SelectMany(rows => rows.Ids)
                .SelectMany(range => Enumerable.Range(range.First, range.Last - range.First + 1))
            : Tables[schema.Name].Rows.Select(row => row.Id);
        return ids.Select(id => (schema.Name, id));
    }

    /// <summary>
    /// Distinct keeps a map shared by several levels or events from being read twice. Numbers
    /// without a map file drop out before the reading, and OfType drops a map that comes back null.
    /// </summary>
    private IEnumerable<(string, int)> ThingsOnMaps() => Tables["common_level"].Rows
        .Concat(Tables["challenge_level"].Rows).Select(level => level.Int("map_id"))
        .Concat(Tables["active"].Rows.Select(happening => happening.Int("map")))
        .Append(World.Camp).Distinct()
        .Where(world => File.Exists(MapSource.FileOf(contentFolder, world).Path))
        .Select(world => MapSource.Read(contentFolder, world)).OfType<GameMap>()
        .SelectMany(map => map.Tiles.Cast<Tile>().Select(tile => tile.Thing)
            .Concat(map.Drifts.Select(drift => drift.Thing)))
        .Select(id => ("world_element", id));
}
