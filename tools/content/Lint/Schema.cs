/*
 * Turns the lines of the schema into tables, columns, rules, fixed rows and text limits for the
 * checks. Read drops blank lines and comments and hands the others to ReadLine, where the first
 * word decides what is added; an unknown one is taken as a column's name. Order counts: columns
 * and rules join the table named last, and a let must stand above the lines that use it.
 */
using System.Globalization;
using OrvoFramework.Game;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>Reads `data/schema.txt`, which explains its own form.</summary>
internal sealed class Schema
{
    private readonly Dictionary<string, string> _words = [];

    public List<TableSchema> Tables { get; } = [];

    public TextRoom Texts { get; } = new();

    public static Schema Read(string contentFolder)
    {
        var schema = new Schema();
        foreach (var line in File.ReadLines(Path.Combine(contentFolder, "data/schema.txt")))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0 && words[0][0] != '#')
                schema.ReadLine(line, words);
        }
        return schema;
    }

    private void ReadLine(string line, string[] words)
    {
        switch (words[0])
        {
            case "let":
                // The word between name and value is skipped, as in let a = 5. A name given twice
                // throws.
                _words.Add(words[1], words[3]);
                break;
            case "table" or "record":
                Tables.Add(new TableSchema(words[1])
                {
                    IsRecord = words[0] == "record",
                    IsGapless = words.Contains("gapless"),
                    IsNeeded = words.Contains("needed"),
                    IsUsed = words.Contains("used"),
                });
                break;
            case "has":
                // Words with = are cells and the others ids, so the two may be mixed on the line.
                var cells = words.Where(word => word.Contains('=')).Select(word => word.Split('='));
                Tables[^1].FixedRows.Add(new FixedRows(
                    [.. words.Skip(1).Where(word => !word.Contains('=')).Select(Values.Range)],
                    [.. cells.Select(cell => (cell[0], ReadValues(cell[1])))]));
                break;
            case "arguments" or "letters":
                var places = words[0] == "letters" ? Texts.Letters : Texts.Arguments;
                // In arguments 2: 7 8 the texts 7 and 8 get the number 2. An id listed twice
                // throws, since Add doesn't overwrite.
                foreach (var (first, last) in words.Skip(2).Select(Values.Range))
                    for (var id = first; id <= last; id++)
                        places.Add(id, int.Parse(words[1].TrimEnd(':'), CultureInfo.InvariantCulture));
                break;
            case "when":
                // The rule starts behind the first colon: when kind 3: item filled demands a
                // filled item in rows whose kind is 3.
                var rule = line[(line.IndexOf(':') + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
                Tables[^1].Rules.Add(new ColumnRule(
                    rule[0], ReadRule(rule[1..]), ReadGives(rule), (words[1], ReadValues(words[2].TrimEnd(':')))));
                break;
            default:
                // Enum.Parse minds the case and throws on an unknown type, so a line with a
                // mistyped keyword usually stops here.
                Tables[^1].Columns.Add(new Column(words[0], Enum.Parse<DataType>(words[1])));
                // The rule's words end before in, while ReadGives still sees the whole line.
                var folder = Array.IndexOf(words, "in");
                Tables[^1].Rules.Add(
                    new ColumnRule(words[0], ReadRule(folder < 0 ? words[2..] : words[2..folder]), ReadGives(words))
                    {
                        Folder = folder < 0 ? null : words[folder + 1],
                    });
                break;
        }
    }

    private CellRule ReadRule(string[] words)
    {
        var values = new List<Values>();
        var form = CellForm.Free;
        (int, int)? count = null;
        string? instead = null;
        for (var i = 0; i < words.Length; i++)
        {
            // Only the first word can name the form. Enum.TryParse takes numbers as well, so
            // without the digit test a 3 would become a form instead of a value.
            if (i == 0 && Enum.TryParse<CellForm>(words[i], ignoreCase: true, out var named)
                && !char.IsAsciiDigit(words[i][0]))
                form = named;
            else if (words[i] == "or")
                instead = words[++i];
            else if (words[i][0] == 'x')
                count = Values.Range(words[i][1..]);
            else if (words[i] is not ("filled" or "gives" or "freely"))
                values.Add(ReadValues(words[i]));
        }
        if (form == CellForm.Free && values.Count > 0)
            form = CellForm.Number;
        return new CellRule(form, [.. values], words.Contains("filled"), count, instead);
    }

    /// <summary>
    /// The word freely wins, whether or not gives stands there too.
    /// </summary>
    private static Gives ReadGives(string[] words) =>
        words.Contains("freely") ? Gives.Freely : words.Contains("gives") ? Gives.AtACost : Gives.Nothing;

    /// <summary>
    /// Names are replaced part by part: after let gem = 2, gem|5 becomes 2|5. Words without a let
    /// stay as they are.
    /// </summary>
    private Values ReadValues(string text) =>
        new(string.Join('|', text.Split('|').Select(word => _words.GetValueOrDefault(word, word))));
}
