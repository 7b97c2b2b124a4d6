using OrvoFramework;

namespace OrvoGame.Player;

/// <summary>There is a save, perhaps a sound one, that this program can't open. No new game may take its place.</summary>
public sealed class SaveOutOfReachException(string message, StartAdvice advice) : OrvoException(message)
{
    public StartAdvice Advice => advice;

    public static SaveOutOfReachException OfUnreadFile(string path) =>
        new($"Your saved game could not be read: {path}", StartAdvice.Save);

    public static SaveOutOfReachException OfNewerVersion() =>
        new($"Your game was last played in a newer version of {AppInfo.Name}.", StartAdvice.Version);

    public static SaveOutOfReachException OfAnotherMap() =>
        new("Your island doesn't fit the map of this version.", StartAdvice.Version);
}
