namespace Tolvan.Engine;

public enum LogKind
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

/// <summary>
/// The platform log, for all threads. Lines reach every subscriber; one that logs is not called for its own line.
/// </summary>
public static class Log
{
    private static readonly Lock Changing = new();
    private static Action<string, string, LogKind>[] _subscribers = [];

    [ThreadStatic]
    private static bool _delivering;

    public static bool Enabled { get; set; } = true;

    public static void Info(string message) => Write(message, "", LogKind.Log);

    public static void Warning(string message) => Write(message, "", LogKind.Warning);

    public static void Error(string message) => Write(message, "", LogKind.Error);

    public static void Exception(Exception exception) =>
        Write($"{exception.Message}\n{exception.StackTrace}", exception.StackTrace ?? "", LogKind.Exception);

    public static void Subscribe(Action<string, string, LogKind> subscriber)
    {
        lock (Changing)
            _subscribers = [.. _subscribers, subscriber];
    }

    public static void Unsubscribe(Action<string, string, LogKind> subscriber)
    {
        lock (Changing)
            _subscribers = [.. _subscribers.Where(other => other != subscriber)];
    }

    private static void Write(string message, string stackTrace, LogKind kind)
    {
        if (!Enabled || _delivering)
            return;
        _delivering = true;
        try
        {
            foreach (var subscriber in _subscribers)
                subscriber(message, stackTrace, kind);
        }
        finally
        {
            _delivering = false;
        }
    }
}
