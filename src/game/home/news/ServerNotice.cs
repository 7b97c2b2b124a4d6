using OrvoFramework.Core.Log;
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

    /// <summary>Waits for the camp, and until the player is free.</summary>
    public NotifyData? Waiting { get; private set; }

    /// <summary>Shows the notice that waits, if its time has come.</summary>
    public void Show()
    {
        if (Waiting is not { NotifyId: { } id } notice || !WorldHelper.IsCampWorld() || !UIQueueHelper.IsPlayerFree)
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
        if (isNew || !notice.CloseButtonIsShow)
            Waiting = notice;
    }
}
