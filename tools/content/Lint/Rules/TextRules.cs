using System.Globalization;
using System.Text.RegularExpressions;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed partial class TextRules(TableSet tables, Report report, TextRoom room) : RuleSet(tables, report)
{
    public override void Check()
    {
        foreach (var text in Tables["lang"].Rows)
        {
            var arguments = room.Arguments.GetValueOrDefault(text.Id);
            foreach (Match match in Argument().Matches(text.Text("en")))
                Must(text, "en", $"{match.Value}, but it gets {arguments} arguments",
                    int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) < arguments);
            Must(text, "en", "a brace that holds no argument",
                arguments == 0 || Argument().Replace(text.Text("en"), "").AsSpan().IndexOfAny('{', '}') < 0);
            CheckRoom(text, room.Letters.GetValueOrDefault(text.Id, int.MaxValue));
        }
        foreach (var (table, column) in new[]
            { ("world_element", "name"), ("world_npc", "race_name_id"), ("chain", "name"), ("common_level", "name") })
            foreach (var row in Tables[table].Rows)
                if (Find("lang", row.Int(column)) is { } name)
                    CheckRoom(name, 22);
    }

    private void CheckRoom(Row text, int letters)
    {
        if (text.Text("en").Length > letters)
            Report.Warning(text.Place, $"en: {text.Text("en").Length} letters where about {letters} fit ({text.Id})");
    }

    [GeneratedRegex(@"\{([0-9]+)(?::[^{}]*)?\}")]
    private static partial Regex Argument();
}
