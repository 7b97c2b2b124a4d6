/*
 * Registers answers under the ad library's names, so that the rewarded placement is ready while no
 * PracticeAdUI is open, and "show" opens that UI. Its two callbacks send the completed and closed
 * messages, which travel through EventCallback like the library's own.
 */
using ADSDKv3;
using ADSDKv3.Common;
using OrvoFramework.Game;
using OrvoGame.UI;

namespace GameSDK;

/// <summary>Stands in for the ad library so that developers can try what rewarded ads give.</summary>
public static class PracticeAds
{
    private const string Platform = "practice";

    public static void Install()
    {
        // Shared by the handlers below, so it outlives Install, and a later registration replaces
        // it.
        var receiver = "";
        NoAds.AnswerReadiness(static id => id is GameAdID.RewardGame && !UIManager.IsOpened<PracticeAdUI>());
        Host.Bridge.Answer(QuarnAdAndroid.Class, "getConfigName", static _ => Platform);
        Host.Bridge.Take(QuarnAdAndroid.Class, "setADListener", arguments =>
        {
            // Matches exactly two arguments with this id; other placements leave the receiver
            // alone.
            if (arguments is [GameAdID.RewardGame, string name])
                receiver = name;
        });
        Host.Bridge.Take(QuarnAdAndroid.Class, "show", _ =>
        {
            Send(nameof(EventCallback.OnADShow));
            UIManager.OpenUI<PracticeAdUI>(
                () => Send(nameof(EventCallback.OnRewardedVideoCompleted)),
                () => Send(nameof(EventCallback.OnADClose)));
        });

        void Send(string message) => Host.Bridge.Send(receiver, message, Platform);
    }
}
