using Tolvan.Content.Maps;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Every world that can be entered has its map. What a map must be in itself, its compiler checks.</summary>
internal sealed class MapRules(TableSet tables, Report report, string contentFolder) : RuleSet(tables, report)
{
    private static readonly (string Table, string Column)[] Worlds =
        [("common_level", "map_id"), ("challenge_level", "map_id"), ("active", "map")];

    public override void Check()
    {
        CheckCamp();
        // LATER levels: errors, once the maps of levels and events are drawn; goals within reach, things from nowhere
        foreach (var (table, column) in Worlds)
            foreach (var row in Tables[table].Rows)
                if (MapSource.FileOf(contentFolder, row.Int(column)) is var file && !File.Exists(file.Path))
                    Report.Warning(row.Place, $"{column}: {file.Shown} is missing ({row.Id})");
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
}
