namespace Tolvan.Desktop;

/// <summary>Tells the player why the game can't run, in a box where there is a screen and always on the console.</summary>
internal static class StartFailure
{
    public static void Show(Exception exception)
    {
        var cause = exception;
        while (cause.InnerException is { } inner)
            cause = inner;
        var message = $"Tolvan has to stop: {cause.Message}";
        Console.Error.WriteLine(message);
        Console.Error.WriteLine(exception);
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
