namespace OrvoFramework.Tests;

/// <summary>What reached the engine's log while it lives, as "kind: text" without the time of day.</summary>
public sealed class LogLines : List<string>, IDisposable
{
    public LogLines() => Log.Subscribe(Note);

    public void Dispose() => Log.Unsubscribe(Note);

    private void Note(string message, string stackTrace, LogKind kind)
    {
        var time = message.IndexOf("] - [", StringComparison.Ordinal);
        Add($"{kind}: {(time < 0 ? message : message[(time + 4)..])}");
    }
}
