using OrvoFramework.Game;
using OrvoGame.Player;

namespace OrvoGame;

/// <summary>Music and sounds as the player has switched them.</summary>
internal static class SoundSettings
{
    public static void Apply()
    {
        AudioManager.MuteAllMusic(!SettingSystem.IsOn(PlayerPrefsKey.KeyMusic));
        AudioManager.MuteAllSound(!SettingSystem.IsOn(PlayerPrefsKey.KeySound));
    }
}
