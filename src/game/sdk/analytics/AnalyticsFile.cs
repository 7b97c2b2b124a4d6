/*
 * Registers handlers for the bridge calls that AnalyticsAndroidImpl and AnalyticsManager make. An
 * event is gathered over several calls: "beginTransaction" opens a line under a new id,
 * "addEventPairString" extends it, and either send writes and forgets it. User properties and
 * exceptions are written at once.
 */
using NativeAnalytics;
using NativeAnalytics.Platform;

namespace GameSDK;

/// <summary>
/// Stands in for the analytics and crash libraries: what they are told goes into a file, a line each.
/// </summary>
internal sealed class AnalyticsFile(string path)
{
    private const long MostBytes = 1024 * 1024;

    private readonly Dictionary<long, string> _transactions = [];
    private long _lastId;

    public void Install()
    {
        Host.Bridge.Answer(AnalyticsAndroidImpl.Class, "beginTransaction", arguments =>
        {
            // Ids start at 1. The id goes out as a long, which the unboxing casts below require
            // when it comes back.
            _transactions[++_lastId] = $"{arguments[0]}";
            return _lastId;
        });
        // An event "start" with the pair level=3 becomes "start level=3". An id that is not open
        // throws.
        Take(
            "addEventPairString", arguments => _transactions[(long)arguments[0]!] += $" {arguments[1]}={arguments[2]}");
        Take("send", arguments => Send(arguments, ""));
        Take("sendWithValueToSum", arguments => Send(arguments, FormattableString.Invariant($" sum={arguments[1]}")));
        Take("setUserProperty", arguments => Write($"user {arguments[0]}={arguments[1]}"));
        // The id itself is kept out of the file.
        Take("setUserId", _ => Write("user id set"));
        // Lets AnalyticsManager take the crash library as present, so that exceptions get here.
        Host.Bridge.Answer(AnalyticsManager.CrashClass, "isAvailable", static _ => true);
        Take("logException", arguments => Write($"exception {arguments[0]}"), AnalyticsManager.CrashClass);
    }

    private static void Take(string member, Action<object?[]> action, string type = AnalyticsAndroidImpl.Class) =>
        Host.Bridge.Take(type, member, action);

    private void Send(object?[] arguments, string sum)
    {
        _transactions.Remove((long)arguments[0]!, out var line);
        // The platform is the last argument with and without a sum, so counting from the end fits
        // both.
        Write($"{(AnalyticsPlatform)(int)arguments[^1]!} {line}{sum}");
    }

    private void Write(string line) =>
        RollingFile.Append(path, $"{Host.Clock.UtcNow:yyyy-MM-dd HH:mm:ss} {line}\n", MostBytes);
}
