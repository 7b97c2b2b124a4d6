/*
 * Fetches a notice, decides whether the player should see it and hands it to the UI queue.
 * AskForNotify starts the request, which ends in OnNotify or OnNoNotify. An accepted notice stays
 * in Notify until ShowNotify finds the right moment, so ShowNotify may be called again and again.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Http.Notify;
using OrvoGame.UI;

namespace OrvoGame.Player;

/// <summary>The server's notice.</summary>
public static partial class PlayerManager
{
    /// <summary>Waits for the camp.</summary>
    public static NotifyData? Notify { get; private set; }

    /// <summary>Shows the notice that waits, if this is the camp. One that can be closed spares a beginner.</summary>
    public static void ShowNotify()
    {
        if (Notify is not { NotifyId: { } id } || !WorldHelper.IsCampWorld())
            return;
        // Notify stays set here, so a later call can still show it.
        if (Notify.CloseButtonIsShow && _info.Guide.OpenGuide && GuideManager.IsGuideGroupNotStart(Lesson.Orb))
            return;
        UIQueueHelper.Enqueue<NotifyUI>(Notify);
        Host.Preferences.Set(PlayerPrefsKey.NotifyId, id);
        Notify = null;
    }

    private static void AskForNotify()
    {
        // Drops a notice still waiting, lest it be shown if this request fails.
        Notify = null;
        NotifyHelper.GetNotifyData(OnNotify, OnNoNotify);
    }

    private static void OnNotify(NotifyData? notice)
    {
        if (notice is not { NotifyId: { } id, ContentText: not null, NewestVersion: not null })
            return;
        var isNew = id != Host.Preferences.GetText(PlayerPrefsKey.NotifyId);
        OLogger.OWarning($"Http Notify-[{id}] get successfully - {isNew}");
        // With "7" stored, a closable "7" is dropped, while a "7" without a close button returns.
        if (!isNew && notice.CloseButtonIsShow)
            return;
        Notify = notice;
        ShowNotify();
    }

    private static void OnNoNotify(ErrorResponseData error) =>
        OLogger.OWarning($"{error.Code} - {error.Message} : can't get notify data");
}
