namespace Tolvan.Engine;

/// <summary>One broken hook or callback is logged and never stops the others.</summary>
public static class Guard
{
    public static void Run<T>(T target, Action<T> action)
    {
        try
        {
            action(target);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    public static void Run(Action action) => Run(action, static a => a());

    /// <summary>All listeners of an event, each guarded by itself.</summary>
    internal static void Raise(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run(listener);
    }
}
