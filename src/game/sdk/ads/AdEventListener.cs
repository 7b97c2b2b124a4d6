using ADSDKv3;

namespace GameSDK;

/// <summary>Passes the ad library's own events on to the analytics.</summary>
internal sealed class AdEventListener : IEventListener
{
    public void SendEvent(string eventName, Dictionary<string, object?> eventValues)
    {
        if (eventName.Length > 0 && eventValues.Count > 0)
            AnalyticsManager.LogEvent(eventName, eventValues);
    }
}
