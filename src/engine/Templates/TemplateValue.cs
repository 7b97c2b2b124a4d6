/*
 * Converts attribute text into a boxed value chosen by the property's type, and puts the accepted
 * form of a type into words. Parse first handles the types that have their own syntax, then splits
 * the text into numbers once and lets their count pick the constructor. Numbers are read with the
 * invariant culture, so the machine's language has no effect. Describe repeats the forms by hand,
 * so a change to what Parse accepts needs one there too.
 */
using System.Globalization;

namespace Tolvan.Engine;

/// <summary>Turns the text of an attribute into a value of a property's type.</summary>
internal static class TemplateValue
{
    /// <summary>Null when the text does not fit the type.</summary>
    public static object? Parse(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // A line break typed into an XML attribute is read as a space, so the two characters \n
        // stand for it.
        if (type == typeof(string))
            return text.Replace("\\n", "\n");
        if (type == typeof(bool))
            return bool.TryParse(text, out var flag) ? flag : null;
        if (type == typeof(int))
            return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole) ? whole : null;
        // The pattern fails on null as well as on a wrong count, so both "x" and "1 2" give null.
        if (type == typeof(float))
            return ParseNumbers(text) is [var number] ? number : null;
        if (type == typeof(Color))
            return Color.TryParse(text, out var color) ? color : null;
        // Hyphens vanish and case is ignored, so "top-left" finds TopLeft. Spaces become commas,
        // which Enum.TryParse takes as a list of members to combine.
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace("-", "").Replace(' ', ','), ignoreCase: true, out var member)
                ? member
                : null;
        if (type == typeof(Color[]))
            return ParseColors(text);
        // Blank text gives an empty array here, while blank lists of numbers or colours give null.
        if (type == typeof(string[]))
            return text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (type == typeof(Curve))
            return Curve.Parse(text);
        if (ParseNumbers(text) is not { } numbers)
            return null;
        if (type == typeof(float[]))
            return numbers;
        // The cast drops the fraction: "1.9" becomes 1.
        if (type == typeof(int[]))
            return Array.ConvertAll(numbers, n => (int)n);
        if (type == typeof(Vector2))
            return numbers switch { [var x, var y] => new Vector2(x, y), [var both] => new Vector2(both), _ => null };
        if (type == typeof(Spread))
            return numbers switch
            {
                [var from, var to] => new Spread(from, to), [var both] => new Spread(both, both), _ => null,
            };
        // Two numbers leave z at 0; a single one is refused, though Vector2 takes it for both
        // axes.
        if (type == typeof(Vector3))
            return numbers switch
            {
                [var x, var y, var z] => new Vector3(x, y, z), [var x, var y] => new Vector3(x, y, 0), _ => null,
            };
        // Two numbers are repeated for the opposite sides: "4 8" gives 4, 8, 4, 8.
        if (type == typeof(Slices))
            return numbers switch
            {
                [var l, var t, var r, var b] => new Slices(l, t, r, b),
                [var x, var y] => new Slices(x, y, x, y),
                [var all] => new Slices(all, all, all, all),
                _ => null,
            };
        return null;
    }

    public static float[]? ParseNumbers(string text)
    {
        // A comma separates just as a space does, so "1,5" is the two numbers 1 and 5, not one and
        // a half.
        var parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        // Blank text counts as not fitting, so a caller that gets an array can rely on at least
        // one number.
        return numbers.Length == 0 ? null : numbers;
    }

    private static Color[]? ParseColors(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var colors = new Color[words.Length];
        for (var i = 0; i < words.Length; i++)
            if (!Color.TryParse(words[i], out colors[i]))
                return null;
        return colors.Length > 0 ? colors : null;
    }

    public static string Describe(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
            return $"one of {string.Join(", ", Enum.GetNames(type)).ToLowerInvariant()}";
        // Arrays are matched by the text of their type name, as nameof cannot name them. A type
        // without wording shows its bare name.
        return type.Name switch
        {
            nameof(Boolean) => "true or false",
            nameof(Int32) => "a whole number",
            nameof(Single) => "a number",
            nameof(Vector2) => "two numbers",
            nameof(Vector3) => "two or three numbers",
            nameof(Spread) => "a number or two to choose between",
            nameof(Color) => "a colour such as #ffcc00",
            "Color[]" => "colours such as #ffcc00 #ff0000",
            nameof(Curve) => "values over time such as 0 0.2:1 0",
            nameof(Slices) => "margins: one, two or four numbers",
            "Single[]" or "Int32[]" => "numbers",
            _ => type.Name,
        };
    }
}
