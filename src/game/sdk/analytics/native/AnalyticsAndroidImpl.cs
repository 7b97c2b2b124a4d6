/*
 * Gives each member of the analytics class a typed method that calls it by name over Host.Bridge.
 * An event takes several calls: BeginTransaction returns an id, AddEventPairString adds pairs
 * under it, and one of the Send overloads finishes it. AnalyticsFile registers under the same
 * names and reads the arguments by position and type, so both have to change together.
 */
namespace NativeAnalytics.Platform;

/// <summary>The calls into the analytics library, by the names and in the order that it expects.</summary>
internal static class AnalyticsAndroidImpl
{
    public const string Class = "com.drovane.engine.analytics.GameAnalytics";

    public static void Init(bool debug) => Host.Bridge.Call(Class, "init", debug);

    public static void SetAppId(string appId) => Host.Bridge.Call(Class, "setAppId", appId);

    public static void SetAppsflyerDevKey(string devKey) => Host.Bridge.Call(Class, "setAppsflyerDevKey", devKey);

    /// <summary>
    /// Platforms cross the bridge as plain numbers, so the values of the enum are part of the
    /// contract.
    /// </summary>
    public static void InstallPlatform(AnalyticsPlatform platform) =>
        Host.Bridge.Call(Class, "installAnalyticsPlatform", (int)platform);

    public static long BeginTransaction(string name) => Host.Bridge.Call<long>(Class, "beginTransaction", name);

    public static void AddEventPairString(long id, string key, string value) =>
        Host.Bridge.Call(Class, "addEventPairString", id, key, value);

    public static void Send(long id, AnalyticsPlatform platform) => Host.Bridge.Call(Class, "send", id, (int)platform);

    /// <summary>
    /// The sum goes between the id and the platform, which leaves the platform last, where
    /// AnalyticsFile looks for it.
    /// </summary>
    public static void Send(long id, double valueToSum, AnalyticsPlatform platform) =>
        Host.Bridge.Call(Class, "sendWithValueToSum", id, valueToSum, (int)platform);

    public static void SetUserProperty(string name, string value, AnalyticsPlatform platform) =>
        Host.Bridge.Call(Class, "setUserProperty", name, value, (int)platform);

    public static void SetUserId(string id, AnalyticsPlatform platform) =>
        Host.Bridge.Call(Class, "setUserId", id, (int)platform);
}
