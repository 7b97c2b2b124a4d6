/*
 * Tests texts against length limits before they go to the analytics library, and shortens a
 * refused one so that it can still be named in an error report. GameAnalytics runs the checks
 * first and cuts after a refusal.
 */
namespace NativeAnalytics;

/// <summary>The limits of the services. Each check gives the reason for a refusal, or null.</summary>
internal static class AnalyticsFormatCheck
{
    private const int MaxEventValue = 100;
    private const int MaxPropertyName = 24;
    private const int MaxPropertyValue = 36;

    public static string? CheckEventStringValue(string? value) => value switch
    {
        null or "" => "event_value_null",
        { Length: > MaxEventValue } => "event_value_length",
        _ => null,
    };

    /// <summary>
    /// The arms are tried in order, so a missing text is reported before a long one: a name of 30
    /// characters with an empty value gives "up_value_null".
    /// </summary>
    public static string? CheckUserProperty(string? name, string? value) => (name, value) switch
    {
        (null or "", _) => "up_name_null",
        (_, null or "") => "up_value_null",
        ({ Length: > MaxPropertyName }, _) => "up_name_length",
        (_, { Length: > MaxPropertyValue }) => "up_value_length",
        _ => null,
    };

    public static string CutName(string? name) => Cut(name, MaxPropertyName);

    public static string CutValue(string? value) => Cut(value, MaxPropertyValue);

    private static string Cut(string? text, int length) =>
        string.IsNullOrEmpty(text) ? "unknown" : text[..Math.Min(text.Length, length)];
}
