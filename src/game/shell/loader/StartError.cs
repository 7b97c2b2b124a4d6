using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.UI;

namespace OrvoGame;

/// <summary>The first error on the way into the game, in one line: the player reads it if the start fails.</summary>
internal static class StartError
{
    private static string? _first;

    public static string Text => _first ?? "The game could not be loaded.";

    /// <summary>From now on; what was wrong before is forgotten.</summary>
    public static void Watch()
    {
        _first = null;
        OLogger.ErrorLogged -= Note;
        OLogger.ErrorLogged += Note;
    }

    /// <summary>On the loading screen, which comes back for it.</summary>
    public static void Show(bool isAboutSave = false)
    {
        if (UIManager.OpenUI<LoaderUI>()?.ShowError(Text, isAboutSave) != true)
            ShowAndQuit();
    }

    /// <summary>In words of its own, whatever was logged before.</summary>
    public static void Show(string text, bool isAboutSave = false)
    {
        _first = text;
        Show(isAboutSave);
    }

    /// <summary>Where no window of ours can tell it.</summary>
    public static void ShowAndQuit()
    {
        Host.Device.ShowFailure(Text);
        Host.Screen.Window.Close();
    }

    private static void Note(string message) => _first ??= message.Split('\n')[0];
}
