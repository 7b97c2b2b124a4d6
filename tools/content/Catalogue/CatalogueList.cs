/*
 * Compares the names listed in the catalogue with those that the bundles hold, and reports each
 * gap at its line. Check reads from top to bottom and keeps the names of the current bundle for
 * the indented lines below it, while Unfold turns a numbered run into single names.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tolvan.Content.Building;

namespace Tolvan.Content.Catalogue;

/// <summary>`catalogue.txt` lists what must be there: a thing that nothing names would else go missing unnoticed.</summary>
internal static partial class CatalogueList
{
    public const string FileName = "catalogue.txt";

    /// <param name="namesIn">The assets of a bundle, without endings; null when there is no such bundle.</param>
    public static void Check(string contentFolder, Func<string, IEnumerable<string>?> namesIn, Report report)
    {
        HashSet<string>? held = null;
        foreach (var (place, text) in TextLine.Read(SourceFile.In(contentFolder, FileName)))
        {
            var names = text;
            // A line without indent starts a bundle, as in "atlas/main: coin, gem"; indented lines
            // go on with the same one.
            if (text[0] != ' ')
            {
                var (bundle, rest) = text.Split(':') is [var head, var tail] ? (head, tail) : (text, "");
                names = rest;
                held = namesIn(bundle)?.ToHashSet();
                if (held is null)
                    report.Error(place, $"there is no {bundle}");
            }

            // With an unknown bundle held is null and the comparison never true, so one error
            // stands for all its names.
            var missing = names.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                .SelectMany(Unfold).Where(name => held?.Contains(name) == false).ToArray();
            if (missing.Length > 0)
                report.Error(place, $"missing: {string.Join(", ", missing)}");
        }
    }

    private static IEnumerable<string> Unfold(string name)
    {
        if (Run().Match(name) is not { Success: true, Groups: var run })
            return [name];
        // "gem01..06 +2" gives (6 - 1) / 2 + 1 = 3 names, gem01, gem03 and gem05; the digits of
        // the first number set the padding.
        var (first, last, step) = (run["first"].Value, Number("last"), run["step"].Success ? Number("step") : 1);
        return Enumerable.Range(0, (last - Number("first")) / step + 1)
            .Select(i => run["name"].Value + (Number("first") + i * step).ToString($"D{first.Length}"));

        int Number(string group) => int.Parse(run[group].Value, CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"^(?<name>.*?)(?<first>\d+)\.\.(?<last>\d+)( \+(?<step>\d+))?$")]
    private static partial Regex Run();
}
