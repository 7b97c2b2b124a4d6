/*
 * Turns a log event into the text an appender writes.
 */
namespace OrvoFramework.Core.Log;

public interface ILogFormatter
{
    string Format(LogEvent logEvent);
}
