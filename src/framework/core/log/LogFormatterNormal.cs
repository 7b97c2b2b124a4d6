/*
 * Puts time, level and message on one line, taking the time from Host.Clock.
 */
namespace OrvoFramework.Core.Log;

public sealed class LogFormatterNormal() : LogFormatterBase("Normal")
{
    public override string Format(LogEvent logEvent) =>
        $"[{Host.Clock.Now.ToLongTimeString()}] - [{logEvent.Level}] {logEvent.Msg}";
}
