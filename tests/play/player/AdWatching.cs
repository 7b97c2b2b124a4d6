using GameSDK;
using OrvoGame;

namespace Tolvan.Play;

/// <summary>The practice ad, which the test player has only when a test asks for it.</summary>
public static class AdWatching
{
    /// <summary>From now until the program ends; the first one is ready at once.</summary>
    public static void OfferAds(this TestPlayer player)
    {
        PracticeAds.Install();
        GameAdManager.IsCanShowAd(GameAdID.RewardGame, GameSDKManager.SetAdReadyState);
        player.WaitUntil(GameSDKManager.IsAdRewardReady);
    }

    /// <summary>The one that has just begun, until it is gone.</summary>
    /// <param name="toEnd">Else it is skipped.</param>
    public static void WatchAd(this TestPlayer player, bool toEnd = true)
    {
        player.WaitUntil(static () => Widgets.IsShown("PracticeAdUI"), 1);
        if (!toEnd)
            player.Tap("PracticeAdUI/Dialog/SkipButton");
        player.WaitUntil(static () => !Widgets.IsShown("PracticeAdUI"));
    }
}
