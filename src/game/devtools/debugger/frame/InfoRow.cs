using System.Globalization;

namespace OrvoFramework.Extend.Debug;

/// <summary>A title, and the way to its value. A title alone stands for what only other devices have.</summary>
/// <param name="Value">Answers null where this machine lacks it.</param>
/// <param name="Format">Around the value.</param>
public readonly record struct InfoRow(string Title, Func<object?> Value, string Format = "{0}")
{
    public const string Missing = "n/a";

    public static implicit operator InfoRow(string title) => new(title, static () => null);

    public static string Text(object? value, string format = "{0}") => value switch
    {
        null => Missing,
        Vector2 point => $"({Text(point.X, "{0:0.#}")}, {Text(point.Y, "{0:0.#}")})",
        Rect area => $"({Text(area.X)}, {Text(area.Y)}, {Text(area.Width)}, {Text(area.Height)})",
        _ => string.Format(CultureInfo.InvariantCulture, format, value),
    };

    public string Read() => Text(Value(), Format);
}
