/*
 * Passes events, user properties and user ids to the Android analytics library, provided that Init
 * has run and Shutdown has not followed it. SendEvent and SetUserProperty check their texts first;
 * a refusal becomes an error event of its own. Ordinary and error events both end in Transact,
 * which opens a transaction, fills it with pairs and sends it.
 */
using NativeAnalytics.Platform;

namespace NativeAnalytics;

/// <summary>
/// Checks events and user properties and hands them to the library. While it is off, they are dropped. An event on
/// which it fails costs the sender nothing.
/// </summary>
public static class GameAnalytics
{
    private const string ErrorEvent = "event_error";

    private static bool _isOn;

    /// <summary>
    /// The switch is turned on last, so an exception on the way leaves a first start off, and
    /// callers don't reach a library that is half set up.
    /// </summary>
    public static void Init(bool isDebug, string appId, string appsflyerDevKey)
    {
        AnalyticsEngineHelper.Create();
        AnalyticsLog.IsDebug = isDebug;
        AnalyticsAndroidImpl.Init(isDebug);
        AnalyticsAndroidImpl.SetAppId(appId);
        AnalyticsAndroidImpl.SetAppsflyerDevKey(appsflyerDevKey);
        AnalyticsLog.Write(Log.Info, "埋点系统未启动"); // no tracking controller: every event is sent
        _isOn = true;
    }

    public static void Shutdown() => _isOn = false;

    public static void InstallPlatform(AnalyticsPlatform platform)
    {
        if (_isOn)
            AnalyticsAndroidImpl.InstallPlatform(platform);
    }

    /// <summary>
    /// A value that the services wouldn't take is left out and reported; the event goes all the same.
    /// </summary>
    public static void SendEvent(
        string eventName, IEnumerable<(string Key, string? Value)> values, AnalyticsPlatform platform,
        double? valueToSum = null)
    {
        if (!_isOn || platform == AnalyticsPlatform.None)
            return;
        var accepted = new List<(string, string)>();
        // The error report goes out before the event itself. A value of 101 characters is reported
        // as "event_value_length" with its key, and the other pairs still go with the event. Null
        // was refused by the check, so the accepted value can't be null.
        foreach (var (key, value) in values)
            if (AnalyticsFormatCheck.CheckEventStringValue(value) is { } error)
                SendError("event", eventName, error, key);
            else
                accepted.Add((key, value!));
        Transact(eventName, accepted, platform, valueToSum);
    }

    public static void SetUserProperty(string? name, string? value, AnalyticsPlatform platform)
    {
        if (!_isOn)
            return;
        if (AnalyticsFormatCheck.CheckUserProperty(name, value) is { } error)
            SendError(
                "user_properties", AnalyticsFormatCheck.CutName(name), error, AnalyticsFormatCheck.CutValue(value));
        else
            AnalyticsAndroidImpl.SetUserProperty(name!, value!, platform);
    }

    public static void SetUserId(string id, AnalyticsPlatform platform)
    {
        if (_isOn)
            AnalyticsAndroidImpl.SetUserId(id, platform);
    }

    /// <summary>
    /// Goes straight to Transact and past the checks, so a report can't cause another report. For
    /// an event the subject is the refused key, for a user property the shortened value.
    /// </summary>
    private static void SendError(string type, string name, string reason, string subject) => Transact(
        ErrorEvent,
        [("error_type", type), ("error_name", name), ("error_reason", reason), ("params_name", subject)],
        AnalyticsPlatform.Firebase,
        null);

    private static void Transact(
        string name, List<(string Key, string Value)> pairs, AnalyticsPlatform platform, double? valueToSum) =>
        Guard.Run(() =>
        {
            var id = AnalyticsAndroidImpl.BeginTransaction(name);
            foreach (var (key, value) in pairs)
                AnalyticsAndroidImpl.AddEventPairString(id, key, value);
            if (AnalyticsLog.IsDebug)
            {
                // Built in debug mode alone, as joining the pairs would be wasted work when the
                // log drops the message.
                var values = string.Concat(pairs.Select(static pair => $"[{pair.Key}:{pair.Value}]"));
                AnalyticsLog.Write(
                    name == ErrorEvent ? Log.Error : Log.Info, $"[Analyze:{name}]{values}=> [{platform}]");
            }
            // Null chooses the call without a sum; a sum of 0 is still sent as a sum.
            if (valueToSum is { } sum)
                AnalyticsAndroidImpl.Send(id, sum, platform);
            else
                AnalyticsAndroidImpl.Send(id, platform);
        });
}
