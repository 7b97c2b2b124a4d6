/*
 * Sets repeating alarms through a helper class on the device. The Set for a time of day and
 * SetOnce work out the first moment with CurrentTimeMillis, then both end in the Set that makes
 * the bridge call.
 */
namespace GameSDK;

public static partial class AndroidNative
{
    /// <summary>Plain alarms. The game's own reminders go through <see cref="NotificationManager"/>.</summary>
    public static class Notification
    {
        private const string Class = "com.pelvar.util.NotificationUtil";

        public static void Init(string activityClassName) =>
            Host.Bridge.Call(Class, "initContextInfo", CurrentActivity, activityClassName);

        /// <summary>
        /// Both times are in milliseconds: the trigger counted from 1970, the interval as a length.
        /// An interval of two days is 172,800,000.
        /// </summary>
        public static void Set(
            long triggerAtMillis, long intervalMillis, int type, string title, string text, string loopKey,
            int loopIndex) =>
            Host.Bridge.Call(
                Class, "setNotificationRepeating", triggerAtMillis, intervalMillis, type, title, text, loopKey,
                loopIndex);

        /// <summary>At a time of day, first in so many days.</summary>
        public static void Set(
            string titles, string messages, int addDay, int intervalDay, int hour, int minute, int type, string loopKey,
            int loopIndex) =>
            Set(
                CurrentTimeMillis(Host.Clock.Now.Date + new TimeSpan(addDay, hour, minute, 0), true),
                intervalDay * TimeSpan.MillisecondsPerDay, type, titles, messages, loopKey, loopIndex);

        /// <summary>The device knows only alarms that repeat, so it comes again after a week.</summary>
        public static void SetOnce(
            string titles, string messages, int addDay, int addHour, int addMinute, int type, string loopKey,
            int loopIndex) =>
            Set(
                CurrentTimeMillis(Host.Clock.Now + new TimeSpan(addDay, addHour, addMinute, 0), true),
                7 * TimeSpan.MillisecondsPerDay, type, titles, messages, loopKey, loopIndex);

        public static void Clean() => Host.Bridge.Call(Class, "cancelNotification");

        /// <summary>Since 1970; without a time, of now.</summary>
        public static long CurrentTimeMillis(DateTime? time, bool useUtc)
        {
            var moment = time ?? Host.Clock.UtcNow;
            // A moment already marked as UTC is left alone, or the offset would be taken off
            // twice. Otherwise the offset valid at that moment counts, which matters across a
            // change to summer time: 12:00 at UTC+2 becomes 10:00.
            if (useUtc && moment.Kind != DateTimeKind.Utc)
                moment -= Host.Clock.Zone.GetUtcOffset(moment);
            // Subtracting dates ignores their kind, so the shift to UTC has to come before. The
            // division drops parts of a millisecond.
            return (moment - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
        }
    }
}
