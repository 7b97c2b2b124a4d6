/*
 * Extends string with checks, edits, parsing and splitting. Many methods accept null, but those
 * declared on a plain string, such as Reverse, IsMatch and SplitTo, need a real text. The parsing
 * methods return a default instead of throwing, whereas SplitTo lets conversion errors through.
 * Comparisons that ignore case are ordinal, so they don't vary with the culture.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace OrvoFramework.Extend;

/// <summary>Shortcuts on texts that take a missing text for an empty one. Numbers use the point everywhere.</summary>
public static class StringExtension
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? s) => string.IsNullOrEmpty(s);

    /// <summary>
    /// Unlike LINQ's Any, it answers false for null instead of throwing.
    /// </summary>
    public static bool Any([NotNullWhen(true)] this string? s) => !string.IsNullOrEmpty(s);

    public static bool IsNotNullAndEmpty([NotNullWhen(true)] this string? s) => !string.IsNullOrEmpty(s);

    /// <summary>
    /// The invariant culture makes "i" an "I" on any machine. For a single letter, s[1..] is empty,
    /// not an error.
    /// </summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? UppercaseFirst(this string? s) =>
        string.IsNullOrEmpty(s) ? s : char.ToUpperInvariant(s[0]) + s[1..];

    [return: NotNullIfNotNull(nameof(s))]
    public static string? LowercaseFirst(this string? s) =>
        string.IsNullOrEmpty(s) ? s : char.ToLowerInvariant(s[0]) + s[1..];

    /// <summary>A pattern that doesn't fit its arguments comes back as it is.</summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? Format(this string? s, params object?[]? args)
    {
        // Without arguments the text isn't parsed at all, so braces in it stay as they are.
        if (string.IsNullOrEmpty(s) || args is not { Length: > 0 })
            return s;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, s, args);
        }
        catch (FormatException)
        {
            return s;
        }
    }

    /// <summary>
    /// Starts a new builder, on which further calls continue as the builder's own Append.
    /// </summary>
    public static StringBuilder Append(this string? s, object? value) => new StringBuilder(s).Append(value);

    /// <summary>
    /// Unlike Format, it throws when the pattern doesn't fit its arguments.
    /// </summary>
    public static StringBuilder AppendFormat(this string? s, string format, params object?[] args) =>
        new StringBuilder(s).AppendFormat(CultureInfo.InvariantCulture, format, args);

    public static string AddPrefix(this string? s, object? prefix) => $"{prefix}{s}";

    public static string AddSuffix(this string? s, object? suffix) => $"{s}{suffix}";

    /// <summary>
    /// The split text is put in even when a side is missing: "a" joined to null with "," gives
    /// "a,".
    /// </summary>
    public static string Join(this string? s, string? target, string split = "") => s + split + target;

    /// <summary>
    /// A null text equals nothing here, not even another null.
    /// </summary>
    public static bool EqualsIgnoreCase(this string? s, string? t) =>
        s != null && string.Equals(s, t, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// A null on either side gives false, but an empty t matches any text that isn't null.
    /// </summary>
    public static bool StartsWithIgnoreCase(this string? s, string? t) =>
        t != null && (s?.StartsWith(t, StringComparison.OrdinalIgnoreCase) ?? false);

    public static bool EndsWithIgnoreCase(this string? s, string? t) =>
        t != null && (s?.EndsWith(t, StringComparison.OrdinalIgnoreCase) ?? false);

    /// <summary>
    /// Takes two passes, one for the small letter and one for the capital: replacing 'a' with '-'
    /// turns "aAb" into "--b".
    /// </summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? ReplaceIgnoreCase(this string? s, char old, char replacement) =>
        s?.Replace(char.ToLowerInvariant(old), replacement).Replace(char.ToUpperInvariant(old), replacement);

    /// <summary>Finds the old text in all capitals and in all small letters, not mixed.</summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? ReplaceIgnoreCase(this string? s, string? old, string? replacement) =>
        old is null || replacement is null
            ? s
            : s?.Replace(old.ToUpperInvariant(), replacement).Replace(old.ToLowerInvariant(), replacement);

    /// <summary>
    /// Accepts a sign and surrounding spaces. Null, "1.5" and numbers beyond the int range give the
    /// default.
    /// </summary>
    public static int ToInt(this string? s, int defaultValue = 0) =>
        int.TryParse(s, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// Accepts exponents such as "1e3" but no group separators, so "1,5" gives the default rather
    /// than 15.
    /// </summary>
    public static float ToFloat(this string? s, float defaultValue = 0) =>
        float.TryParse(s, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// The whole text must fit the format; extra spaces make it false.
    /// </summary>
    public static bool IsDateTime(this string? s, string dateFormat) =>
        DateTime.TryParseExact(s, dateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out _);

    /// <summary>
    /// The invariant culture reads the month before the day in texts with slashes.
    /// </summary>
    public static DateTime ToDateTime(this string? s, DateTime defaultValue = default) =>
        DateTime.TryParse(s, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// Fills the new string's own buffer; s is passed as state so that the static lambda captures
    /// nothing.
    /// </summary>
    public static string Reverse(this string s) => string.Create(s.Length, s, static (reversed, source) =>
    {
        source.CopyTo(reversed);
        reversed.Reverse();
    });

    /// <summary>
    /// Finds the pattern anywhere in the text; anchor it to test the whole.
    /// </summary>
    public static bool IsMatch(this string s, string pattern) => Regex.IsMatch(s, pattern);

    /// <summary>
    /// Min keeps the range inside the text: "abc" cut to 2 gives "ab", cut to 5 gives "abc".
    /// </summary>
    public static string Cut(this string? s, int length) =>
        s is null || length < 0 ? "" : s[..Math.Min(length, s.Length)];

    /// <summary>
    /// Counts from the end: 2 of "abc" gives "bc", and 0 gives an empty text.
    /// </summary>
    public static string CutLast(this string? s, int length) =>
        s is null || length < 0 ? "" : s[^Math.Min(length, s.Length)..];

    /// <summary>
    /// Looks for one character from U+4E00 to U+9FA5, both included; punctuation such as U+3002
    /// lies outside.
    /// </summary>
    public static bool HasChinese(this string s) => s.AsSpan().ContainsAnyInRange('\u4e00', '\u9fa5');

    /// <summary>
    /// Targets are removed in turn, so their order matters: "aXbc" without "X" and then "ab" gives
    /// "c", but in the other order "abc".
    /// </summary>
    [return: NotNullIfNotNull(nameof(s))]
    public static string? RemoveString(this string? s, params string[] targets) =>
        targets.Aggregate(s, static (rest, target) => rest?.Replace(target, ""));

    /// <summary>
    /// Keeps empty pieces, so "1,,2" split to int throws a FormatException; pass RemoveEmptyEntries
    /// to the other overload to get 1 and 2.
    /// </summary>
    public static T[] SplitTo<T>(this string s, params char[] separators) =>
        s.SplitTo<T>(StringSplitOptions.None, separators);

    /// <summary>
    /// Without separators it splits at white space. T must be a type that Convert.ChangeType can
    /// make from a string, such as int or float; Guid or an enum throws.
    /// </summary>
    public static T[] SplitTo<T>(this string s, StringSplitOptions options, params char[] separators) =>
        Array.ConvertAll(
            s.Split(separators, options),
            static part => (T)Convert.ChangeType(part, typeof(T), CultureInfo.InvariantCulture));
}
