/*
 * Holds a formatter's name and leaves the text to subclasses.
 */
namespace OrvoFramework.Core.Log;

public abstract class LogFormatterBase(string name) : ILogFormatter
{
    public string Name { get; } = name;

    public abstract string Format(LogEvent logEvent);
}
