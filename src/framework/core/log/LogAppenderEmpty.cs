/*
 * Drops each event; OLogger attaches it while the log is off.
 */
namespace OrvoFramework.Core.Log;

public sealed class LogAppenderEmpty() : LogAppenderBase("Empty", null)
{
    public override void Append(LogEvent logEvent)
    {
    }
}
