using System.Text.RegularExpressions;
using Tolvan.Content.Building;
using Tolvan.Content.Pictures;

namespace Tolvan.Content.Glims;

/// <summary>
/// All families of glims by block. A line of a table or picture list that names one of their values in braces, such as
/// `egg-{glim}` or `{7001000+100*block}`, stands for a line each.
/// </summary>
internal sealed partial class GlimBook(string contentFolder, Report report)
{
    public const string Folder = "data/glims";

    /// <summary>What creatures are drawn of.</summary>
    private const string Parts = "atlas/atlas";

    private static readonly Dictionary<string, double> NoNames = [];

    private readonly Lazy<GlimFamily[]> _families = new(() =>
    {
        var drawn = Drawings.In(contentFolder, Parts, new Report()).Select(static file => file.Name).ToHashSet();
        return
        [
            .. SourceFile.All(contentFolder, Folder, "*.txt")
                .Select(file => GlimFamily.Read(file, drawn, report)).OfType<GlimFamily>()
                .OrderBy(family => family.Block),
        ];
    });

    /// <summary>
    /// The lines it stands for. It is left out for a family that lacks a value, unless a question mark allows that:
    /// `{crest?}`. Dots make a list of all families within one line: `{30+block...}`, and a weighted one when count and
    /// weight follow: `{1001+10*block...,1,1}`.
    /// </summary>
    /// <exception cref="FormatException">A formula has no value.</exception>
    public IEnumerable<string> Unfold(string line)
    {
        if (!line.Contains('{'))
            return [line];
        line = Lists().Replace(line, match =>
            string.Join(match.Groups[2].Length == 0 ? ',' : '|', _families.Value
                .Select(family => Fill(family, $"{{{match.Groups[1].Value}}}{match.Groups[2].Value}")).OfType<string>()));
        return Braces().Matches(line).SelectMany(match => Names().Matches(match.Value))
            .Any(name => GlimFamily.Knows(name.Value))
            ? _families.Value.Select(family => Fill(family, line)).OfType<string>()
            : [line];
    }

    private static string? Fill(GlimFamily family, string line)
    {
        var isWhole = true;
        var filled = Braces().Replace(line, match =>
        {
            var text = match.Groups[1].Value;
            var name = text.TrimEnd('?');
            if (GlimFamily.Knows(name))
            {
                isWhole &= family[name] is not null || text != name;
                return family[name] ?? "";
            }

            var formula = Names().Replace(text, word =>
            {
                isWhole &= family[word.Value] is not null || !GlimFamily.Knows(word.Value);
                return family[word.Value] ?? word.Value;
            });
            // What else it names is known to a run only.
            return !isWhole || formula.Any(char.IsAsciiLetter) ? $"{{{formula}}}" : Formula.Evaluate(formula, NoNames);
        });
        return isWhole ? filled : null;
    }

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Braces();

    [GeneratedRegex(@"\{([^{}]*)\.\.\.(,[\d,]+)?\}")]
    private static partial Regex Lists();

    [GeneratedRegex("[a-z]+(-[a-z]+)?")]
    private static partial Regex Names();
}
