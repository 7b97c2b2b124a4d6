using System.Globalization;
using System.Text;

namespace OrvoGame.Helper;

/// <summary>Small things that the whole game uses. First: lists and numbers.</summary>
public static partial class MiscHelper
{
    /// <summary>Whole numbers between commas. Null for a blank text; blank pieces are left out.</summary>
    public static int[]? ParseArray(string? text) =>
        ParseStringArray(text) is { } pieces ? Array.ConvertAll(pieces, piece => ParseInt(piece, text)) : null;

    public static string[]? ParseStringArray(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;
        return Array.FindAll(text.Split(','), piece =>
        {
            if (!string.IsNullOrWhiteSpace(piece))
                return true;
            Log.Warning($"config field split error : empty chunk ({text})");
            return false;
        });
    }

    /// <summary>Each as often as its weight says. Null when none has any.</summary>
    public static T? DrawByWeight<T>(List<T> items, Func<T, int> weight)
        where T : class
    {
        var value = Host.Random.Range(0, items.Sum(weight));
        return items.Find(item => (value -= weight(item)) < 0);
    }

    /// <summary>With a blank before each three digits.</summary>
    public static string FormatNumber(int number)
    {
        var text = new StringBuilder(number.ToString(CultureInfo.InvariantCulture));
        for (var i = text.Length - 3; i > 0; i -= 3)
            text.Insert(i, ' ');
        return text.ToString();
    }

    /// <summary>1005002 is "1.5.2".</summary>
    public static string FormatVersion(int version) =>
        $"{version / 1_000_000}.{version % 1_000_000 / 1000}.{version % 1000}";

    private static int ParseInt(string piece, string? text) =>
        int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new ArgumentException($"config field parse error : string => int error ({text})");
}
