using OrvoFramework.Game;
using OrvoGame.Player;

namespace OrvoGame;

/// <summary>Music and sounds as the player has switched them.</summary>
internal static class SoundSettings
{
    public static void Apply()
    {
        AudioManager.MuteAllMusic(IsOff(PlayerPrefsKey.KeyMusic));
        AudioManager.MuteAllSound(IsOff(PlayerPrefsKey.KeySound));
    }

    private static bool IsOff(string key) => Host.Preferences.GetInt(key, 1) == 0;
}
