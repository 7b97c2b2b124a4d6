/*
 * Keeps an appender's name and its replaceable formatter, which may be null, so Append in a
 * subclass must cope with that.
 */
namespace OrvoFramework.Core.Log;

public abstract class LogAppenderBase(string name, ILogFormatter? formatter) : ILogAppender
{
    public string Name { get; } = name;

    public ILogFormatter? LogFormatter { get; set; } = formatter;

    public abstract void Append(LogEvent logEvent);

    public virtual void SetFormatter(ILogFormatter formatter) => LogFormatter = formatter;
}
