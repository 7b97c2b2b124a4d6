namespace Tolvan.Desktop;

/// <summary>
/// Tells the player why the game can't run, in a box where there is a screen and always on the console.
/// </summary>
internal static class StartFailure
{
    public static void Show(Exception exception)
    {
        var cause = exception;
        while (cause.InnerException is { } inner)
            cause = inner;
        Console.Error.WriteLine(exception);
        Show(cause.Message);
    }

    public static void Show(string cause) => Tell($"Tolvan has to stop: {cause}");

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
}
