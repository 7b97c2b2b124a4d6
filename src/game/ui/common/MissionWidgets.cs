using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Guide;
using OrvoGame.World.Mission;

namespace OrvoGame.UI;

/// <summary>What the missions of the camp and the stars of a level do alike.</summary>
internal static class MissionWidgets
{
    /// <summary>Tells for a moment how far the mission has come, unless the tutorial's banner hangs there.</summary>
    public static void ShowToast(SceneObject toast, MissionInfo mission)
    {
        if (UIManager.IsOpened<GuideHeadUpUI>())
            return;
        UIHelper.SetActive(toast, "Complete", mission.IsDone());
        UIHelper.SetActive(toast, "Progress", !mission.IsDone());
        toast.SetText("Count", mission.FormatProgress());
        Tween.StopAll(toast);
        toast.SetActive(true);
        Tween.On(toast).Fade(1, 0.2f).Wait(0.6f).Fade(0, 0.2f).Call(() => toast.SetActive(false));
    }

    /// <summary>For gems. False, with a toast, when they are missing.</summary>
    public static bool Skip(MissionInfo mission)
    {
        var canPay = PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, mission.Cost);
        Analyzer.DlgMission.ClickSkip(mission, canPay);
        if (!canPay)
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
        return canPay && MissionDataHandler.SkipMission(mission.Index);
    }
}
