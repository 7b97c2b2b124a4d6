/*
 * Passes levelled messages to the attached appenders. Formats follow string.Format, so literal
 * braces must be doubled and missing arguments throw.
 */
namespace OrvoFramework.Core.Log;

public interface ILogger
{
    void AttachAppender(ILogAppender appender);

    void DetachAppender(ILogAppender appender);

    void Write(LogLevel level, string format, params object?[] args);

    void Info(string format, params object?[] args);

    void Warning(string format, params object?[] args);

    void Error(string format, params object?[] args);

    void Fatal(string format, params object?[] args);
}
