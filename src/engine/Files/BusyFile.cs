namespace Tolvan.Engine;

/// <summary>
/// Virus scanners, backups and indexers open files when they like, and Windows lets nobody move or delete them then.
/// </summary>
public static class BusyFile
{
    private const int MostTries = 20;
    private const int Pause = 25;

    /// <summary>Over the old file, once others have let go of both. After half a second it throws.</summary>
    public static void Move(string path, string target)
    {
        for (var tries = 1;; tries++)
            try
            {
                File.Move(path, target, overwrite: true);
                return;
            }
            catch (Exception exception) when (tries < MostTries && IsRefusal(exception))
            {
                Thread.Sleep(Pause);
            }
    }

    /// <summary>For what does no harm if it stays.</summary>
    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception) when (IsRefusal(exception))
        {
            Log.Warning($"{path} stays: {exception.Message}");
        }
    }

    private static bool IsRefusal(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
