using Luid;
using OrvoFramework.Core.Event;

namespace GameSDK;

/// <summary>The id by which services know this installation.</summary>
public static class GameLuidManager
{
    internal const string KEY_LUID = "game_luid";

    /// <summary>The last one known; at the very first start empty until <see cref="LuidGenerateEvent"/>.</summary>
    public static string Luid { get; private set; } = "";

    public static void Startup(bool debug, Action<string> onGenerateNewId)
    {
        DesktopLuid.Install();
        Luid = Host.Preferences.GetText(KEY_LUID);
        LuidManager.Init(new LuidSettings(debug));
        LuidManager.Generate(luid =>
        {
            if (luid != Luid)
            {
                Luid = luid;
                Host.Preferences.Set(KEY_LUID, luid);
                onGenerateNewId(luid);
            }
            EventManager.SendGuarded<LuidGenerateEvent>();
        });
    }
}
