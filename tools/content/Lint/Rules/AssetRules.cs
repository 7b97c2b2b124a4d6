/*
 * Collects the picture and template names that the tables ask for, compares them with the names
 * found in the content folder, and gives one warning per folder with what is missing. Wanted
 * yields pairs of folder and name, from the schemas' folder rules and from three tables whose
 * folder or name has to be worked out; Check groups and compares them.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Names the pictures and templates that are still to be made, a list per folder.</summary>
internal sealed class AssetRules(TableSet tables, Report report, IEnumerable<TableSchema> schemas, string contentFolder)
    : RuleSet(tables, report)
{
    public override void Check()
    {
        var existing = new SourceNames(contentFolder, Report);
        foreach (var wanted in Wanted().Where(wanted => wanted.Name.Length > 0)
                .ToLookup(wanted => wanted.Folder, wanted => wanted.Name))
        {
            // Except also drops repeated names, so a picture wanted by ten rows counts once. A
            // folder without a list of names counts as empty, and all its names are reported.
            var missing = wanted.Except(existing.In(wanted.Key) ?? [], StringComparer.OrdinalIgnoreCase)
                .Order(StringComparer.Ordinal).ToArray();
            if (missing.Length > 0)
                Report.Warning(
                    new Place($"content/{wanted.Key}", 0), $"{missing.Length} missing: {string.Join(' ', missing)}");
        }
    }

    private IEnumerable<(string Folder, string Name)> Wanted()
    {
        foreach (var schema in schemas)
            foreach (var rule in schema.Rules)
                if (rule.Folder is { } folder)
                    foreach (var row in Tables[schema.Name].Rows)
                        yield return (folder, row.Text(rule.Column));
        // The folder depends on the start of the name, which a schema rule with its one fixed
        // folder can't express.
        foreach (var mission in Tables["world_mission"].Rows)
            yield return (
                mission.Text("res").StartsWith("icon_npc") ? "atlas/icon/npc" : "atlas/icon/element",
                mission.Text("res"));
        foreach (var effect in Tables["world_effect"].Rows)
            yield return (effect.Text("prefab"), effect.Text("asset"));
        foreach (var gift in Tables["daily_reward"].Rows.Where(gift => World.IsWorker(gift.Int("reward"))))
            yield return ("npc", $"daily_npc_{gift.Int("reward")}");
    }
}
