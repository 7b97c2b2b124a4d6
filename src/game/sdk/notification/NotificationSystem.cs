/*
 * Sets reminders when the game goes to the background or this object is disposed, and cancels them
 * when it returns. Resume gathers the daily reminders and those for events, drops what is past and
 * schedules the rest. The group and key stored with a notification come back with a tap, which is
 * then reported to the analytics.
 */
using GameSDK;
using OrvoFramework.Core.Event;
using OrvoGame.ABTest;
using OrvoGame.Helper;
using Vesk;

namespace OrvoGame.Player.Notification;

/// <summary>Reminders wait only while the game is out of sight: leaving sets them, coming back cancels them.</summary>
public sealed class NotificationSystem : IDisposable
{
    private const string Icon = "android_icon_192";
    private const int Hour = 3600;
    private const int BeforeEventEnd = 6 * Hour;
    private const int ShortestChestWait = 60;

    private readonly Subscriptions _events = new();
    private bool _isMute;

    /// <summary>
    /// Starting counts as coming back, so reminders left by an earlier run are cancelled first.
    /// </summary>
    public NotificationSystem()
    {
        Pause();
        _events.On<EnterBackgroundEvent>(OnEnterBackground);
        _events.On<EnterForegroundEvent>(OnEnterForeground);
        NotificationCallback.Tapped = OnReceiveNotification;
    }

    public void MuteNotification(bool mute) => _isMute = mute;

    public void Dispose()
    {
        // Ending the game counts as leaving it, so the reminders are set here too.
        Resume();
        _events.Dispose();
    }

    private static void Pause()
    {
        Log.Warning("[Notify] Cancel All");
        NotificationManager.CancelAll();
    }

    /// <summary>An event that isn't there has the time 0, which is past.</summary>
    private static IEnumerable<Notification> GetEventNotifications(long now)
    {
        // The daily reminders use the ids 0 to 7, so the fixed ids from 11 on don't collide with
        // them.
        var (home, activities) = (PlayerManager.GetHomeInfo(), PlayerManager.ActivitySys);
        if (!home.UserPower.IsLimit())
            yield return new(11, 1, 1, TextId.NoticeEnergyFull, now + home.UserPower.GetMaxPowerRemainTime());
        yield return new(21, 2, 1, TextId.NoticeQuiet, now + Hour);
        // A wait of 60 seconds or less gets no reminder; one of 61 is set for now + 61.
        if (home.Daily.ChestInfo.CountSeconds is > ShortestChestWait and var wait)
            yield return new(51, 5, 1, TextId.NoticeDailyChest, now + wait);
        yield return new(31, 3, 1, TextId.NoticeEventBegins, activities.Calendar.GetActivityFirstOpenTimestamp());
        // Six hours before the end. Without an event this is 0 - 21,600, which Resume drops as
        // past.
        yield return new(
            41, 4, 1, TextId.NoticeEventEnds, activities.Calendar.GetActivityFirstEndTimestamp() - BeforeEventEnd);
    }

    private static void Schedule(Notification item)
    {
        // An id above 0 from the test replaces the reminder's own, for title and body separately.
        GameABTest.GetLocalNotifyText(item.GroupName, out var titleId, out var bodyId);
        var title = Lang.Get(titleId > 0 ? titleId : item.TitleID);
        var body = Lang.Get(bodyId > 0 ? bodyId : item.BodyID);
        // The reminder counts in seconds and the library in milliseconds, hence the factor of
        // 1000. The four days of a daily reminder become 345,600,000.
        NotificationManager.Schedule(
            new LocalNotification(item.ID, title, body, item.FireTime * 1000, (long)item.Interval.TotalMilliseconds)
            {
                SmallIcon = Icon,
                LargeIcon = Icon,
                UserData = { ["group"] = $"{item.Group}", ["key"] = $"{item.Key}" },
            });
        Log.Warning($"[Notify] Schedule GroupName:{item.GroupName},titleId:{titleId},bodyId:{bodyId}");
    }

    private static void OnReceiveNotification(LocalNotification tapped)
    {
        // Without both entries the tap can't be assigned to a reminder and isn't reported.
        if (tapped.UserData.TryGetValue("group", out var group) && tapped.UserData.TryGetValue("key", out var key))
            Analyzer.ActPush.Click(group, key);
    }

    private static void OnEnterForeground(EnterForegroundEvent evt) => Pause();

    private void OnEnterBackground(EnterBackgroundEvent evt) => Resume();

    private void Resume()
    {
        if (_isMute)
            return;
        // Clears what an earlier call has set, since going to the background and then ending the
        // game runs this twice.
        NotificationManager.CancelAll();
        Log.Warning("[Notify] Register Notifies");
        var now = MiscHelper.GetNowTimeStamp();
        foreach (var item in DailyNotificationHelper.GetDailyNotifications().Concat(GetEventNotifications(now)))
            if (item.FireTime > now)
                Schedule(item);
    }
}
