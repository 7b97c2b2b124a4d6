using Luid;
using OrvoFramework.Core.Event;

namespace GameSDK;

/// <summary>The id by which services know this installation.</summary>
public static class GameLuidManager
{
    internal const string KEY_LUID = "game_luid";

    /// <summary>There until the save has been asked: the first start with a new id may end before.</summary>
    private const string IsNewKey = "game_luid_is_new";

    private static Action<string>? _onNewId;

    /// <summary>The last one known; at the very first start empty until <see cref="LuidGenerateEvent"/>.</summary>
    public static string Luid { get; private set; } = "";

    public static void Startup(bool debug, Action<string> onGenerateNewId)
    {
        DesktopLuid.Install();
        _onNewId = onGenerateNewId;
        Luid = Host.Preferences.GetText(KEY_LUID);
        if (Luid.Length == 0)
            Host.Preferences.Set(IsNewKey, 1);
        LuidManager.Init(new LuidSettings(debug));
        LuidManager.Generate(Take);
    }

    /// <summary>
    /// Whoever loses the id is somebody else to the server, so the save knows it, too. Its id holds if damaged
    /// preferences have lost theirs, or have one wrong letter in it; any other is that of another device.
    /// </summary>
    /// <returns>The one that the save is to keep.</returns>
    public static string Settle(string saved)
    {
        if (saved.Length > 0 && (Host.Preferences.Has(IsNewKey) || IsMisspelt(saved)))
            Take(saved);
        Host.Preferences.Delete(IsNewKey);
        return Luid;
    }

    private static bool IsMisspelt(string saved) =>
        saved.Length == Luid.Length && saved.Zip(Luid).Count(static pair => pair.First != pair.Second) == 1;

    private static void Take(string luid)
    {
        if (luid != Luid)
        {
            Luid = luid;
            Host.Preferences.Set(KEY_LUID, luid);
            _onNewId?.Invoke(luid);
        }
        EventManager.SendGuarded<LuidGenerateEvent>();
    }
}
