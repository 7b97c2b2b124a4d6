namespace GameSDK;

/// <summary>Takes note of what happens in the game. Never throws.</summary>
public interface IAnalyticsService
{
    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void SetUserProperty(string key, string value);

    void SetUserId(string uid);

    void LogException(Exception exception);
}
