namespace ADSDKv3;

/// <summary>Hears the ad library's own analytics.</summary>
public interface IEventListener
{
    void SendEvent(string eventName, Dictionary<string, object?> eventValues);
}
