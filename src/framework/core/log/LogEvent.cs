/*
 * Carries one message and its level, unchangeable, to the appenders.
 */
namespace OrvoFramework.Core.Log;

public sealed class LogEvent(LogLevel level, string? message)
{
    public LogLevel Level { get; } = level;

    public string? Msg { get; } = message;
}
