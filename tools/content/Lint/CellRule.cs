/*
 * Checks the text of one table cell against its column's rule and returns a sentence for each
 * fault. Check settles blank and exempt cells, then splits the rest by form; all forms end in
 * CheckNumbers, which tests each number against its Values. The results are lazy: numbers are
 * tested, and named is passed on, only while the caller runs through them.
 */
using System.Globalization;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>
/// Commas part numbers, bars part items and ampersands part weighted lists. Weighted and Draws are
/// checked alike here.
/// </summary>
internal enum CellForm
{
    Free,
    Number,
    List,
    Items,
    Weighted,
    Draws,
}

/// <summary>What one cell may hold: its form, the values in it and how many there are.</summary>
internal sealed record CellRule(
    CellForm Form, Values[] Values, bool Filled, (int First, int Last)? Count, string? Instead)
{
    private static readonly Values Weight = new("0..");

    /// <summary>Everything wrong with the cell, one sentence each.</summary>
    public IEnumerable<string> Check(string cell, TableSet tables, Action<string, int> named)
    {
        if (cell.Length == 0 && Filled)
            return ["must not be blank"];
        // A blank number goes on to be checked as 0; other blank cells are fine unless they must
        // be filled.
        if (Form == CellForm.Free || cell == Instead || (cell.Length == 0 && Form != CellForm.Number))
            return [];
        return Form switch
        {
            CellForm.Number => CheckNumbers(cell.Length == 0 ? ["0"] : [cell], Values, tables, named),
            CellForm.List => CheckList(cell.Split(','), tables, named),
            CellForm.Items => CheckCount(cell.Count(letter => letter == '|') + 1)
                .Concat(cell.Split('|').SelectMany(item => CheckItem(item, Values, tables, named))),
            _ => cell.Split('&').SelectMany(list => CheckWeighted(list, tables, named)),
        };
    }

    private IEnumerable<string> CheckList(string[] parts, TableSet tables, Action<string, int> named)
    {
        // Must come before the count, which would otherwise round down: with two values, "5,10,6"
        // is refused, and "5,10,6,20" counts as 2 entries.
        if (parts.Length % Values.Length != 0)
            return [$"{parts.Length} numbers, they belong together by {Values.Length}"];
        return CheckCount(parts.Length / Values.Length).Concat(CheckNumbers(parts, Values, tables, named));
    }

    private IEnumerable<string> CheckWeighted(string list, TableSet tables, Action<string, int> named)
    {
        var items = list.Split('|');
        var problems = items.SelectMany(item => CheckItem(item, [.. Values, Weight], tables, named)).ToList();
        // Only sound items get here, since WeightOf would throw on anything but a number.
        // "101,3|102,0" adds up to 3 and passes, "102,0" alone does not. The sum is a long, so
        // large weights can't overflow before the test.
        if (problems.Count == 0 && items.Sum(WeightOf) is < 1 or > int.MaxValue)
            problems.Add($"the weights of '{list}' must add up to 1 or more");
        return problems;
    }

    private static long WeightOf(string item) =>
        long.Parse(item.AsSpan(item.LastIndexOf(',') + 1), CultureInfo.InvariantCulture);

    private static IEnumerable<string> CheckItem(
        string item, Values[] values, TableSet tables, Action<string, int> named)
    {
        var parts = item.Split(',');
        return parts.Length == values.Length
            ? CheckNumbers(parts, values, tables, named)
            : [$"'{item}' has {parts.Length} numbers, not {values.Length}"];
    }

    private IEnumerable<string> CheckCount(int count) =>
        Count is { } wanted && (count < wanted.First || count > wanted.Last)
            ? [$"{count} entries, not {Lint.Values.Describe(wanted)}"]
            : [];

    private static IEnumerable<string> CheckNumbers(
        string[] parts, Values[] values, TableSet tables, Action<string, int> named)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            // The values repeat: with two of them, the first and third number are held against the
            // first.
            var wanted = values[i % values.Length];
            // Spaces are refused, and so is a number too large for an int.
            if (!int.TryParse(parts[i], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number))
                yield return $"'{parts[i]}' is not a whole number";
            else if (!wanted.Accepts(number, tables, named))
                yield return $"{number} is not {wanted}";
        }
    }
}
