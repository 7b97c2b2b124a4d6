/*
 * Shapes event names and values for GameAnalytics, and passes exceptions over the bridge to the
 * crash library. Startup clears any earlier start, installs the file in debug builds, sets up the
 * platforms and then listens to the log, whose errors are reported as exceptions from then on. The
 * static state is the user properties already sent, whether crash reports are available, and the
 * count of log errors reported; Shutdown resets it all.
 */
using System.Globalization;
using NativeAnalytics;
using OrvoFramework.Helper;
using OrvoGame;

namespace GameSDK;

/// <summary>
/// The way to analytics and crash reports. In development builds they end in a file, elsewhere nowhere.
/// </summary>
public static class AnalyticsManager
{
    internal const string CrashClass = "CrashReports";

    private const int MAX_ENGINE_EXCEPTION_COUNT = 64;

    private static readonly Dictionary<string, string> Properties = [];
    private static bool _dependencyReady;
    private static int _exceptionCount;

    public static void Startup(bool isDebug)
    {
        // Makes a repeated Startup work: without it OnLog would be subscribed twice and old
        // properties would count as sent.
        Shutdown();
        // Has to be installed first, as the availability question below already needs its handler.
        if (isDebug)
            new AnalyticsFile(PathHelper.GetPersistentDataPath("analytics.log")).Install();
        GameAnalytics.Init(isDebug, AppInfo.PackageId, Configure.ID.AppsflyerDevKey);
        GameAnalytics.InstallPlatform(AnalyticsPlatform.Firebase);
        // Asked once per start; LogException goes by this answer until Shutdown.
        _dependencyReady = Host.Bridge.Call<bool>(CrashClass, "isAvailable");
        GameAnalytics.InstallPlatform(AnalyticsPlatform.Facebook);
        GameAnalytics.InstallPlatform(AnalyticsPlatform.AppsFlyer);
        Log.Subscribe(OnLog);
    }

    public static void Shutdown()
    {
        Log.Unsubscribe(OnLog);
        GameAnalytics.Shutdown();
        Properties.Clear();
        _dependencyReady = false;
        _exceptionCount = 0;
    }

    /// <param name="value">Given, the action becomes a part of the event's name, and the label has the value.</param>
    public static void LogEvent(string category, string? action, string? label, long value = -1)
    {
        // -1 stands for no value, so it can't be sent as one. ("shop", "buy-now", "a-b") sends
        // "shop" with buy_now=a_b; with the value 5 it sends "shop_buy_now" with a_b=5. The
        // category goes out unchanged.
        if (value == -1)
            GameAnalytics.SendEvent(category, [(Clean(action), Clean(label))], AnalyticsPlatform.Firebase);
        else
            GameAnalytics.SendEvent(
                $"{category}_{Clean(action)}", [(Clean(label), $"{value}")], AnalyticsPlatform.Firebase);
    }

    /// <summary>
    /// Names and values are not cleaned here, and a null dictionary sends the event without pairs.
    /// </summary>
    public static void LogEvent(
        string eventName, Dictionary<string, object>? eventValues, AnalyticsPlatform platform) =>
        GameAnalytics.SendEvent(eventName, Pairs(eventValues), platform);

    /// <summary>For the ad library's own events, whose values may be blank.</summary>
    public static void LogEvent(string eventName, Dictionary<string, object?>? eventValues) => GameAnalytics.SendEvent(
        eventName,
        Pairs(eventValues).Where(static pair => pair.Key != "")
            .Select(static pair => (pair.Key, (string?)OrNull(pair.Value))),
        AnalyticsPlatform.Firebase);

    public static void LogEventAEO(
        string eventName, double valueToSum, Dictionary<string, string>? eventValues, AnalyticsPlatform platform) =>
        GameAnalytics.SendEvent(eventName, Pairs(eventValues), platform, valueToSum);

    /// <summary>Only what has changed is sent.</summary>
    public static void SetUserProperty(string key, string value)
    {
        // An unknown key gives null, so a first value is sent. After a Shutdown the same value is
        // sent anew.
        if (Properties.GetValueOrDefault(key) == value)
            return;
        Properties[key] = value;
        GameAnalytics.SetUserProperty(key, value, AnalyticsPlatform.Firebase);
    }

    public static void SetUserId(string uid) => GameAnalytics.SetUserId(uid, AnalyticsPlatform.Firebase);

    public static void LogException(Exception exception)
    {
        // Without a crash library the exception is ignored silently.
        if (_dependencyReady)
            Host.Bridge.Call(CrashClass, "logException", exception);
    }

    private static void OnLog(string message, string stackTrace, LogKind kind)
    {
        // The count keeps a flood of errors from becoming a flood of reports; it starts again with
        // the next Startup.
        if (kind is not (LogKind.Error or LogKind.Exception) || _exceptionCount > MAX_ENGINE_EXCEPTION_COUNT)
            return;
        _exceptionCount++;
        // This exception is never thrown and so has no stack trace of its own; the logged one goes
        // into its message.
        LogException(new Exception($"{message}-{stackTrace}"));
    }

    /// <summary>
    /// The invariant culture writes 1.5 as "1.5" on any device. A null value becomes an empty
    /// string and a null dictionary an empty sequence.
    /// </summary>
    private static IEnumerable<(string Key, string? Value)> Pairs<T>(Dictionary<string, T>? values) =>
        (values ?? []).Select(static pair => (pair.Key, Convert.ToString(pair.Value, CultureInfo.InvariantCulture)));

    private static string OrNull(string? text) => string.IsNullOrWhiteSpace(text) ? "null" : text;

    /// <summary>
    /// "level-1" becomes "level_1", and null or blank text becomes "null", so a name or value is
    /// never empty.
    /// </summary>
    private static string Clean(string? text) => OrNull(text).Replace('-', '_');
}
