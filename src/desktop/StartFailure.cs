using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>
/// Tells the player why the game can't run and what helps, in a box where there is a screen and always on the console.
/// </summary>
internal static class StartFailure
{
    /// <summary>The file that has the rest, once there is one.</summary>
    public static string? Details { get; set; }

    public static void Show(Exception exception)
    {
        Console.Error.WriteLine(exception);
        if (exception is StartException)
            Tell($"Tolvan has to stop: {exception.Message}");
        else
            Tell(
                $"Tolvan has to stop: {FindCause(exception).Message}\n\n"
                + "Your game is safe. Start it again; if this happens again, please reinstall Tolvan."
                + (Details is null ? "" : $"\n\nWhat went wrong is written in {Details}"));
    }

    public static void Tell(string message)
    {
        Console.Error.WriteLine(message);
        try
        {
            _ = Sdl.ShowMessageBox(Sdl.ErrorBox, "Tolvan", message, 0);
        }
        catch (DllNotFoundException)
        {
            // The console has told it.
        }
    }

    /// <summary>The innermost one, but of a file that can't be used the one that names it.</summary>
    private static Exception FindCause(Exception exception)
    {
        while (exception is not (IOException or UnauthorizedAccessException) && exception.InnerException is { } inner)
            exception = inner;
        return exception;
    }
}
