/*
 * Passes log lines to subscribers and, ahead of them, errors and exceptions to Failed on the
 * calling thread. Info, Warning, Error and Exception lead to Write, which drops the line or adds a
 * stack trace, then has Deliver run on the main thread, at once or by posting. Deliver calls
 * subscribers through Guard, which reports their failures back here through Exception.
 */
using System.Diagnostics;

namespace Tolvan.Engine;

public enum LogKind
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

/// <summary>Takes lines from all threads; subscribers hear them on the main thread.</summary>
public static class Log
{
    private static readonly List<Action<string, string, LogKind>> Called = [];
    /// <summary>
    /// Replaced whole, never changed in place, so a loop in Deliver goes on over the array it began
    /// with.
    /// </summary>
    private static Action<string, string, LogKind>[] _subscribers = [];

    /// <summary>Hears errors and caught exceptions at once, on any thread, and also while the log is off.</summary>
    public static event Action<string, Exception?>? Failed;

    public static bool Enabled { get; set; } = true;

    public static void Info(string message) => Write(message, "", LogKind.Log);

    public static void Warning(string message) => Write(message, "", LogKind.Warning);

    public static void Error(string message)
    {
        Failed?.Invoke(message, null);
        Write(message, "", LogKind.Error);
    }

    public static void Exception(Exception exception)
    {
        Failed?.Invoke(exception.Message, exception);
        if (Enabled)
            Write($"{exception.Message}\n{exception.StackTrace}", exception.StackTrace ?? "", LogKind.Exception);
    }

    public static void Subscribe(Action<string, string, LogKind> subscriber) =>
        _subscribers = [.. _subscribers, subscriber];

    public static void Unsubscribe(Action<string, string, LogKind> subscriber) =>
        _subscribers = [.. _subscribers.Where(other => other != subscriber)];

    private static void Write(string message, string stackTrace, LogKind kind)
    {
        if (!Enabled || _subscribers.Length == 0)
            return;
        // Taken before any posting, since the main thread's stack would not show the caller; the 1
        // leaves out Write itself.
        if (stackTrace == "" && Host.Setup.HasDeveloperTools)
            stackTrace = new StackTrace(1, fNeedFileInfo: kind == LogKind.Error).ToString();
        if (Host.MainThread.IsCurrent)
            Deliver(message, stackTrace, kind);
        else
            Host.MainThread.Post(() => Deliver(message, stackTrace, kind));
    }

    /// <summary>A subscriber that logs or fails does not hear of that itself.</summary>
    private static void Deliver(string message, string stackTrace, LogKind kind)
    {
        foreach (var subscriber in _subscribers)
        {
            if (Called.Contains(subscriber))
                continue;
            Called.Add(subscriber);
            // Guard catches what the subscriber throws, so the removal below is reached; that
            // exception is logged while the subscriber is still in Called, so only the others hear
            // it.
            Guard.Run(() => subscriber(message, stackTrace, kind));
            Called.Remove(subscriber);
        }
    }
}
