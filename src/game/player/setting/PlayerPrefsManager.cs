/*
 * Deletes the listed preference keys one by one, then flushes once after the last deletion.
 */
namespace OrvoGame.Player;

public static class PlayerPrefsManager
{
    public static void DeleteAllGamePlayerPrefs()
    {
        foreach (var key in PlayerPrefsKey.RemindIndexKey.Values.Concat(PlayerPrefsKey.PlayerPrefsList))
            Host.Preferences.Delete(key);
        Host.Preferences.Flush();
    }
}
