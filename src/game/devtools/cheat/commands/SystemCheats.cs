/*
 * Passes each command straight on to the manager or service that does the work; nothing is held
 * here between calls.
 */
using ABTest;
using OrvoFramework;
using OrvoGame.Http;
using OrvoGame.Player;

namespace OrvoGame;

/// <summary>Cheats on the game as a whole and on its services.</summary>
internal static class SystemCheats
{
    public static void OnRestartGame() => OrvoManager.Restart();

    public static void OnDeleteArchive()
    {
        PlayerManager.ArchiveSys.DeleteArchive();
        PlayerPrefsKey.DeleteAllGamePlayerPrefs();
    }

    public static void OnOffline(long seconds) => PlayerManager.OfflineSys.HandleOffLine(seconds);

    public static void PlayRewardAd() => GameSDKManager.ShowRewardAd("test");

    public static void OnSetABTestID(int id) => ABTestManager.ForceSetPlayerId(id);

    public static void OnSetProxy(string proxy)
    {
        // The restart hangs on SetProxy returning true; on false the running game goes on
        // undisturbed.
        if (HttpManager.SetProxy(proxy))
            OrvoManager.Restart();
    }
}
