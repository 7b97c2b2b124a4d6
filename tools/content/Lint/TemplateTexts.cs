using System.Globalization;
using System.Text.RegularExpressions;
using Tolvan.Content.Building;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>The texts that templates ask for, as in text="#667".</summary>
internal static partial class TemplateTexts
{
    /// <summary>Reports those that are missing.</summary>
    /// <returns>The ids of all.</returns>
    public static IReadOnlyCollection<int> Check(string contentFolder, Table texts, Report report)
    {
        var ids = new HashSet<int>();
        foreach (var file in SourceFile.All(contentFolder, "", "*.xml"))
            foreach (var (line, words) in File.ReadLines(file.Path).Index())
                foreach (Match match in Text().Matches(words))
                {
                    var id = int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture);
                    ids.Add(id);
                    if (texts[id] is null)
                        report.Error(new Place(file.Shown, line + 1), $"there is no text {id}");
                }
        return ids;
    }

    /// <summary>Colours have six digits or more.</summary>
    [GeneratedRegex("\"#([0-9]{1,5})\"")]
    private static partial Regex Text();
}
