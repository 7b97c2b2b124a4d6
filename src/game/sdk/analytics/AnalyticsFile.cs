namespace GameSDK;

/// <summary>Writes it into a file, a line each, for the makers of the game.</summary>
internal sealed class AnalyticsFile(string path) : IAnalyticsService
{
    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
        Write($"{name} {string.Join(' ', values.Select(static pair => $"{pair.Key}={pair.Value}"))}");

    public void SetUserProperty(string key, string value) => Write($"user {key}={value}");

    public void SetUserId(string uid) => Write($"user id={uid}");

    public void LogException(Exception exception) => Write($"exception {exception}");

    private void Write(string line)
    {
        try
        {
            File.AppendAllText(path, $"{Host.Clock.UtcNow:yyyy-MM-dd HH:mm:ss} {line}\n");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Nothing in the game depends on it.
        }
    }
}
