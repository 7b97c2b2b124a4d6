/*
 * Carries the framework's own failures, both those thrown and those handed to
 * OrvoHooks.CrashReport.
 */
namespace OrvoFramework;

public class OrvoException : Exception
{
    public OrvoException()
    {
    }

    public OrvoException(string message) : base(message)
    {
    }

    public OrvoException(string message, Exception innerException) : base(message, innerException)
    {
    }
}
