using OrvoFramework.Core.Event;

namespace GameSDK;

/// <summary>The random id by which services know this installation.</summary>
public static class GameLuidManager
{
    private const string KEY_LUID = "game_luid";

    /// <summary>Empty before the start.</summary>
    public static string Luid { get; private set; } = "";

    public static void Startup(Action<string> onGenerateNewId)
    {
        Luid = Host.Preferences.GetText(KEY_LUID);
        if (Luid.Length == 0)
        {
            Luid = Guid.NewGuid().ToString("N");
            Host.Preferences.Set(KEY_LUID, Luid);
            onGenerateNewId(Luid);
        }
        EventManager.Send<LuidGenerateEvent>();
    }
}
