using OrvoFramework.Core.Log;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Http.Notify;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.Home;

/// <summary>The server's notice. It is asked for once, at the start.</summary>
public sealed class ServerNotice
{
    public ServerNotice() => NotifyHelper.GetNotifyData(
        Receive, static error => OLogger.OWarning($"{error.Code} - {error.Message} : can't get notify data"));

    /// <summary>Waits for the camp.</summary>
    public NotifyData? Waiting { get; private set; }

    /// <summary>Shows the notice that waits, if this is the camp. One that can be closed spares a beginner.</summary>
    public void Show()
    {
        if (Waiting is not { NotifyId: { } id } notice || !WorldHelper.IsCampWorld())
            return;
        if (notice.CloseButtonIsShow && PlayerManager.GetGuideData().OpenGuide
            && GuideManager.IsGuideGroupNotStart(Lesson.Orb))
            return;
        UIQueueHelper.Enqueue<NotifyUI>(notice);
        Host.Preferences.Set(PlayerPrefsKey.NotifyId, id);
        Waiting = null;
    }

    private void Receive(NotifyData? notice)
    {
        if (notice is not { NotifyId: { } id, ContentText: not null, NewestVersion: not null })
            return;
        var isNew = id != Host.Preferences.GetText(PlayerPrefsKey.NotifyId);
        OLogger.OWarning($"Http Notify-[{id}] get successfully - {isNew}");
        if (!isNew && notice.CloseButtonIsShow)
            return;
        Waiting = notice;
        Show();
    }
}
