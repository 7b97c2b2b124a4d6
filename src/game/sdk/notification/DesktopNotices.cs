using Vesk;

namespace GameSDK;

/// <summary>Stands in for the notification library: the desktop shows them for as long as the program runs.</summary>
internal static class DesktopNotices
{
    public static void Install()
    {
        Host.Bridge.Take(NotificationManager.Class, "scheduleNotification", static arguments =>
        {
            var notice = LocalNotification.FromJson((string)arguments[0]!);
            Host.Notices.Schedule(
                notice.Id, notice.AlertTitle, notice.AlertBody, DateTime.UnixEpoch.AddMilliseconds(notice.FireDate),
                TimeSpan.FromMilliseconds(notice.RepeatInterval));
        });
        Host.Bridge.Take(NotificationManager.Class, "cancelNotification", static arguments =>
        {
            if (arguments is [int id and not LocalNotification.IDAll])
                Host.Notices.Cancel(id);
            else
                Host.Notices.CancelAll();
        });
    }
}
