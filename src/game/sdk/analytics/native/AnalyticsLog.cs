/*
 * Prefixes analytics messages and passes them to the given log method while IsDebug is set.
 */
namespace NativeAnalytics;

internal static class AnalyticsLog
{
    public static bool IsDebug { get; set; }

    public static void Write(Action<string> level, string message)
    {
        if (IsDebug)
            level($"[QuarnAnalytics] {message}");
    }
}
