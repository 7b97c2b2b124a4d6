using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Home;

namespace OrvoGame.UI.Home;

/// <summary>The button to the game's page, which the settings and the invitation both have.</summary>
internal static class SocialPage
{
    private static bool IsRewardTaken => HomeManager.GetOtherInfo().IsGetFaceBookReward;

    public static string RewardText => $"+{ConfigManager.CoreData.facebookRewardGem}";

    public static void ShowState(BaseUI window)
    {
        window.SetActive("Dialog/ConnectButton/IsConnected", IsRewardTaken);
        window.SetActive("Dialog/ConnectButton/NoConnected", !IsRewardTaken);
        window.SetText("Dialog/ConnectButton/NoConnected/Count", RewardText);
    }

    /// <summary>Closes the window; thanks or excuses follow.</summary>
    public static void Visit(BaseUI window)
    {
        if (!Host.Device.IsOnline || !Links.Open(Configure.FaceBook.URL))
            UIQueueHelper.Enqueue<FaceBookErrUI>();
        else if (!IsRewardTaken)
            UIQueueHelper.Enqueue<FaceBookOKUI>();
        UIQueueHelper.Close(window);
    }
}
