/*
 * Checks the texts of lang: their names in code, the arguments in braces and their length. Check
 * takes the number of arguments and the room from TextRoom, which the schema fills, and then
 * measures the names that four other tables refer to.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed partial class TextRules(TableSet tables, Report report, TextRoom room) : RuleSet(tables, report)
{
    public override void Check()
    {
        var names = new Dictionary<string, Row>();
        foreach (var text in Tables["lang"].Rows)
        {
            CheckName(text, names);
            // A text without an entry gets 0 arguments, so even {0} is an error there.
            var arguments = room.Arguments.GetValueOrDefault(text.Id);
            // Arguments count from 0: with 2 of them {1:N0} passes and {2} doesn't.
            foreach (Match match in Argument().Matches(text.Text("en")))
                Must(text, "en", $"{match.Value}, but it gets {arguments} arguments",
                    int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) < arguments);
            // A brace left over once the arguments are cut out is stray, but a text that gets no
            // arguments may hold such braces.
            Must(text, "en", "a brace that holds no argument",
                arguments == 0 || Argument().Replace(text.Text("en"), "").AsSpan().IndexOfAny('{', '}') < 0);
            // Without an entry the limit is int.MaxValue, which no text exceeds.
            CheckRoom(text, room.Letters.GetValueOrDefault(text.Id, int.MaxValue));
        }
        foreach (var (table, column) in new[]
            { ("world_element", "name"), ("world_npc", "race_name_id"), ("chain", "name"), ("common_level", "name") })
            foreach (var row in Tables[table].Rows)
                if (Find("lang", row.Int(column)) is { } name)
                    CheckRoom(name, 22);
    }

    private void CheckName(Row text, Dictionary<string, Row> names)
    {
        if (text.CodeName.Length == 0)
            return;
        Must(text, "name", $"'{text.CodeName}' is no name such as NotEnoughGems", Identifier().IsMatch(text.CodeName));
        // TryAdd refuses a name that is taken, so the first row keeps it and the later one is
        // reported.
        Must(text, "name", $"{text.CodeName} is the name of {names.GetValueOrDefault(text.CodeName)?.Id}, too",
            names.TryAdd(text.CodeName, text));
    }

    private void CheckRoom(Row text, int letters)
    {
        if (text.Text("en").Length > letters)
            Report.Warning(text.Place, $"en: {text.Text("en").Length} letters where about {letters} fit ({text.Id})");
    }

    [GeneratedRegex("^[A-Z][A-Za-z0-9]*$")]
    private static partial Regex Identifier();

    [GeneratedRegex(@"\{([0-9]+)(?::[^{}]*)?\}")]
    private static partial Regex Argument();
}
