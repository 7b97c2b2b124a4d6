/*
 * Formats each event with the inherited formatter and picks the engine's log method by level. A
 * Fatal event matches no case, so it is formatted but not written.
 */
using EngineLog = Tolvan.Engine.Log;

namespace OrvoFramework.Core.Log;

/// <summary>Writes to the engine's log, which has no channel for fatal lines.</summary>
public sealed class LogAppenderConsole(ILogFormatter formatter) : LogAppenderBase("Console", formatter)
{
    public override void Append(LogEvent logEvent)
    {
        // Without a formatter the line is empty, yet it is still written.
        var line = LogFormatter?.Format(logEvent) ?? "";
        switch (logEvent.Level)
        {
            case LogLevel.Info:
                EngineLog.Info(line);
                break;
            case LogLevel.Warning:
                EngineLog.Warning(line);
                break;
            case LogLevel.Error:
                EngineLog.Error(line);
                break;
        }
    }
}
