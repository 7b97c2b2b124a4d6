using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame;

/// <summary>What the player reads if the start fails, and small below it the first error on the way.</summary>
internal static class StartError
{
    private const string Sentence = "A piece of the game is missing or damaged.";

    private static string? _first;

    /// <summary>From now on; what was wrong before is forgotten.</summary>
    public static void Watch()
    {
        _first = null;
        OLogger.ErrorLogged -= Note;
        OLogger.ErrorLogged += Note;
    }

    /// <summary>On the loading screen, which comes back for it.</summary>
    public static void Show() => Show(Sentence, _first ?? "", StartAdvice.Install);

    /// <summary>In words of its own, whatever was logged before.</summary>
    public static void Show(string text, StartAdvice advice = StartAdvice.Install) => Show(text, "", advice);

    /// <summary>After it has been logged.</summary>
    public static void Show(Exception exception)
    {
        if (exception is SaveOutOfReachException save)
            Show(save.Message, save.Advice);
        else
            Show();
    }

    /// <summary>Where no window of ours can tell it.</summary>
    public static void ShowAndQuit() => ShowAndQuit(Sentence, _first ?? "");

    private static void Show(string text, string cause, StartAdvice advice)
    {
        if (UIManager.OpenUI<LoaderUI>()?.ShowError(text, cause, advice) != true)
            ShowAndQuit(text, cause);
    }

    private static void ShowAndQuit(string text, string cause)
    {
        Host.Device.ShowFailure($"{text}\n\n{cause}".TrimEnd());
        Host.Screen.Window.Close();
    }

    private static void Note(string message) => _first ??= message.Split('\n')[0];
}
