/*
 * Turns the text of a rule, such as 0|10..20|world_element, into ranges and table names once, in
 * the constructor, and then tests numbers against both. Accepts tries the ranges first and looks
 * into the tables only if none fits; ToString words the same two lists.
 */
using System.Globalization;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

/// <summary>The numbers a cell may hold: ranges and the ids of tables.</summary>
internal sealed class Values
{
    private readonly List<(int First, int Last)> _ranges = [];
    private readonly List<string> _tables = [];

    public Values(string text)
    {
        // The first character sorts each part: an ASCII letter begins a table's name, all else
        // must parse as a number or range. No part may be empty.
        foreach (var part in text.Split('|'))
            if (char.IsAsciiLetter(part[0]))
                _tables.Add(part);
            else
                _ranges.Add(Range(part));
    }

    /// <summary>Whether the number fits. Tells every row that it names.</summary>
    public bool Accepts(int value, TableSet tables, Action<string, int> named)
    {
        if (InRange(value))
            return true;
        var found = false;
        // The loop goes on after a hit, so that the row is named in each table that has it.
        foreach (var name in _tables)
        {
            var table = tables.Find(name);
            if (table?[value] is not null)
                named(name, value);
            // A table that can't be found accepts any number.
            found |= table is null || table[value] is not null;
        }
        return found;
    }

    public bool InRange(int value) => _ranges.Any(range => value >= range.First && value <= range.Last);

    public override string ToString() =>
        string.Join(" or ", _ranges.Select(Describe).Concat(_tables.Select(table => $"an id of {table}")));

    public static (int First, int Last) Range(string text)
    {
        // 5 gives (5, 5), 5..9 gives (5, 9), and 5.. gives (5, int.MaxValue), which Describe words
        // as "5 or more".
        var dots = text.IndexOf("..", StringComparison.Ordinal);
        if (dots < 0)
            return (Number(text), Number(text));
        return (Number(text[..dots]), dots + 2 < text.Length ? Number(text[(dots + 2)..]) : int.MaxValue);
    }

    public static string Describe((int First, int Last) range) =>
        range.First == range.Last ? $"{range.First}"
        : range.Last == int.MaxValue ? $"{range.First} or more"
        : $"{range.First} to {range.Last}";

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
