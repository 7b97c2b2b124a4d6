/*
 * Loads the tables that the schema names, runs all checks over them and returns those that become
 * binary files. Faults don't stop it: they gather in the report, so one run shows as many as it
 * can. The tables must all be loaded before the checks, which look from one into another, and one
 * References object is shared by the schema check and the rules that ask for it.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>
/// Reads all tables and checks them. Run it before anything is built from them: one bad cell locks the game.
/// </summary>
public static class Linter
{
    /// <summary>The tables to build; worth nothing when the report holds errors.</summary>
    public static IReadOnlyList<Table> Check(string contentFolder, Report report)
    {
        var schema = Schema.Read(contentFolder);
        var tables = new TableSet();
        foreach (var table in schema.Tables)
            tables.Add(table.IsRecord
                ? RecordSource.Read(contentFolder, table.Name, report)
                : TableSource.Read(contentFolder, table.Name, report));

        // Texts used by templates are entered first, so that they already count as named for
        // whatever reads the references later.
        var references = new References();
        foreach (var text in TemplateTexts.Check(contentFolder, tables["lang"], report))
            references.Add("lang", text);
        new SchemaCheck(tables, references, report).Check(schema.Tables);

        RuleSet[] rules = [
            new TextRules(tables, report, schema.Texts),
            new GuideRules(tables, report),
            new ProgressRules(tables, report),
            new ElementRules(tables, report),
            new ProducerRules(tables, report),
            new GiftRules(tables, report, references),
            new WorkerRules(tables, report),
            new AlmanacRules(tables, report),
            new MissionRules(tables, report),
            new LevelRules(tables, report),
            new ShopRules(tables, report),
            new DailyRules(tables, report),
            new PurchaseRules(tables, report, contentFolder),
            new MusicRules(tables, report, contentFolder),
            new AssetRules(tables, report, schema.Tables, contentFolder),
            new MapRules(tables, report, contentFolder),
            new OriginRules(tables, report, references, schema.Tables, contentFolder),
        ];
        foreach (var rule in rules)
            rule.Check();

        // Record tables are checked but not returned, and a table that can't be found is dropped.
        Table[] built =
            [.. schema.Tables.Where(table => !table.IsRecord).Select(table => tables.Find(table.Name)).OfType<Table>()];
        // The bytes are thrown away; the writer runs only so that what it reports shows up in
        // linting, too.
        foreach (var table in built)
            TableWriter.Write(table, report);
        return built;
    }
}
