namespace OrvoFramework.Core.Log;

/// <summary>Failures the game survives but its makers should hear of; silent until something listens.</summary>
public static class CrashReport
{
    public static Action<Exception>? Listener { get; set; }

    public static void LogException(Exception exception) => Listener?.Invoke(exception);
}
