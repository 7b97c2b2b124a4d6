/*
 * Builds log events and hands them to the attached appenders in the order they were attached. The
 * level methods all end in the Write that takes a finished message; those with arguments are
 * formatted first.
 */
using System.Globalization;

namespace OrvoFramework.Core.Log;

public abstract class LoggerBase(string name) : ILogger
{
    private readonly List<ILogAppender> _appenderList = [];

    public string Name { get; } = name;

    /// <summary>
    /// Duplicates are kept: an appender attached twice gets each event twice and must be detached
    /// twice.
    /// </summary>
    public virtual void AttachAppender(ILogAppender appender) => _appenderList.Add(appender);

    public virtual void DetachAppender(ILogAppender appender) => _appenderList.Remove(appender);

    /// <summary>
    /// The invariant culture prints 1.5 as "1.5" on any machine. The inner call binds to the plain
    /// overload, so braces in the result are not formatted again.
    /// </summary>
    public virtual void Write(LogLevel level, string format, params object?[] args) =>
        Write(level, string.Format(CultureInfo.InvariantCulture, format, args));

    public virtual void Info(string format, params object?[] args) => Write(LogLevel.Info, format, args);

    public virtual void Warning(string format, params object?[] args) => Write(LogLevel.Warning, format, args);

    public virtual void Error(string format, params object?[] args) => Write(LogLevel.Error, format, args);

    public virtual void Fatal(string format, params object?[] args) => Write(LogLevel.Fatal, format, args);

    public void Write(LogLevel level, string? message)
    {
        var logEvent = new LogEvent(level, message);
        // An appender must not attach or detach on this logger from within Append, as changing the
        // list makes the loop throw.
        foreach (var appender in _appenderList)
            appender.Append(logEvent);
    }

    public void Info(string? message) => Write(LogLevel.Info, message);

    public void Warning(string? message) => Write(LogLevel.Warning, message);

    public void Error(string? message) => Write(LogLevel.Error, message);

    public void Fatal(string? message) => Write(LogLevel.Fatal, message);
}
