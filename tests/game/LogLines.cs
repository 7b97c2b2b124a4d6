using System.Text.RegularExpressions;

namespace OrvoGame.Tests;

/// <summary>The warnings and errors that are logged while it lives, without the time of day and the level.</summary>
public sealed class LogLines : List<string>, IDisposable
{
    public LogLines() => Log.Subscribe(Note);

    public void Dispose() => Log.Unsubscribe(Note);

    private void Note(string message, string stackTrace, LogKind kind)
    {
        if (kind != LogKind.Log)
            Add(Regex.Replace(message, @"^\[.*?\] - \[\w+\] ", ""));
    }
}
