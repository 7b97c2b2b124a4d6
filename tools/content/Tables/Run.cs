/*
 * Unrolls one table line into many rows when its id cell holds a range. Read checks the range and
 * gives null for a plain id; the caller then asks Row for each n from 1 to Count. Row computes the
 * id, picks what the other cells hold for that n and hands the text in braces to Formula.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tolvan.Content.Glims;

namespace Tolvan.Content.Tables;

/// <summary>A line that stands for many rows: `1001101..1002001 +100` in its id cell.</summary>
internal sealed partial class Run
{
    private const int MostRows = 10000;

    /// <summary>At the end of a list: it begins anew.</summary>
    private const string Again = "...";

    private readonly int _first;
    private readonly int _step;

    private Run(int first, int last, int step)
    {
        _first = first;
        _step = step;
        // Both ends count: 1001101..1002001 +100 gives 900 / 100 + 1 = 10 rows.
        Count = (last - first) / step + 1;
    }

    public int Count { get; }

    /// <summary>The run an id cell describes, or null when it holds a plain id.</summary>
    public static Run? Read(string idCell)
    {
        if (!idCell.Contains(".."))
            return null;
        var match = IdRange().Match(idCell);
        if (!match.Success)
            throw new FormatException($"'{idCell}' is not first..last +step");
        var first = Number(match.Groups[1]);
        var last = Number(match.Groups[2]);
        var step = match.Groups[3].Success ? Number(match.Groups[3]) : 1;
        // The step must land on last exactly: 1..10 +4 fails, as 9 % 4 is 1. Testing step < 1
        // first keeps the remainder from dividing by zero.
        if (step < 1 || last < first || (last - first) % step != 0)
            throw new FormatException($"steps of {step} from {first} never reach {last}");
        // The quotient is one less than the count, so exactly 10000 rows still pass.
        return (last - first) / step < MostRows
            ? new Run(first, last, step)
            : throw new FormatException($"'{idCell}' makes more than {MostRows} rows");
    }

    /// <summary>The cells of row n, counted from 1.</summary>
    public string[] Row(string[] cells, int idColumn, int n)
    {
        var id = _first + (n - 1) * _step;
        var names = new Dictionary<string, double> { ["id"] = id, ["n"] = n, ["count"] = Count };
        var row = new string[cells.Length];
        // Lists in brackets are resolved before the cell's own, or their semicolons would split
        // the cell. Formulas come last and see only the chosen text.
        for (var i = 0; i < cells.Length; i++)
            row[i] = i == idColumn
                ? id.ToString(CultureInfo.InvariantCulture)
                : Braces().Replace(
                    Choose(Choices().Replace(cells[i], match => Choose(match.Groups[1].Value, n)), n),
                    match => Formula.Evaluate(match.Groups[1].ValueSpan, names));
        return row;
    }

    /// <summary>
    /// Text behind ;; is for the last row alone. In a run of 4, a;b gives a, b, b, b, while a;b;...
    /// gives a, b, a, b and a;;z gives a, a, a, z.
    /// </summary>
    private string Choose(string cell, int n)
    {
        var end = cell.IndexOf(";;", StringComparison.Ordinal);
        if (end >= 0 && n == Count)
            return cell[(end + 2)..].Trim();
        var values = (end >= 0 ? cell[..end] : cell).Split(';');
        if (values[^1].Trim() == Again)
            return values[(n - 1) % (values.Length - 1)].Trim();
        return values[Math.Min(n, values.Length) - 1].Trim();
    }

    private static int Number(Group digits) => int.Parse(digits.ValueSpan, CultureInfo.InvariantCulture);

    /// <summary>
    /// Nine digits at most keep each number within int, so Number can't overflow.
    /// </summary>
    [GeneratedRegex(@"^([0-9]{1,9})\s*\.\.\s*([0-9]{1,9})(?:\s*\+\s*([0-9]{1,9}))?$")]
    private static partial Regex IdRange();

    /// <summary>A list within a cell.</summary>
    [GeneratedRegex(@"\[([^\[\]]*;[^\[\]]*)\]")]
    private static partial Regex Choices();

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Braces();
}
