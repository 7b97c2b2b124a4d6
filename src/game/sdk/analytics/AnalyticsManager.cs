using OrvoFramework.Helper;

namespace GameSDK;

/// <summary>The way to analytics and crash reports. In development builds they go into a file, elsewhere nowhere.</summary>
public static class AnalyticsManager
{
    private static readonly Dictionary<string, string> Properties = [];

    /// <summary>Null while it is off.</summary>
    public static IAnalyticsService? Service { get; private set; }

    public static void Startup(bool isDebug)
    {
        Properties.Clear();
        Service = isDebug ? new AnalyticsFile(PathHelper.GetPersistentDataPath("analytics.log")) : null;
    }

    public static void Shutdown() => Service = null;

    public static void LogEvent(string name, string key, string value) =>
        Service?.SendEvent(name, new Dictionary<string, string> { [Clean(key)] = Clean(value) });

    /// <summary>Only what has changed is sent.</summary>
    public static void SetUserProperty(string key, string value)
    {
        if (Service is null || Properties.GetValueOrDefault(key) == value)
            return;
        Properties[key] = value;
        Service.SetUserProperty(key, value);
    }

    public static void SetUserId(string uid) => Service?.SetUserId(uid);

    public static void LogException(Exception exception) => Service?.LogException(exception);

    private static string Clean(string text) => string.IsNullOrWhiteSpace(text) ? "null" : text.Replace('-', '_');
}
