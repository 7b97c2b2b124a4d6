/*
 * Receives log events and can have its formatter replaced while in use.
 */
namespace OrvoFramework.Core.Log;

public interface ILogAppender
{
    void Append(LogEvent logEvent);

    void SetFormatter(ILogFormatter formatter);
}
