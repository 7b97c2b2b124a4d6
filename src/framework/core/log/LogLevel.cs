/*
 * Tells log events apart, so that LogAppenderConsole can choose an engine method.
 */
namespace OrvoFramework.Core.Log;

public enum LogLevel
{
    Info,
    Warning,
    Error,
    Fatal,
}
