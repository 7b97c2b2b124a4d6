/*
 * Passes the game's reminders on to Android's notifications, with the same type and channel for
 * repeating and single ones. Startup calls InitNotification as its last step.
 */
using GameSDK;

namespace OrvoGame;

public static partial class GameSDKManager
{
    private const int AlarmType = 1;
    private const string AlarmChannel = "OrvoGameNotification";

    public static void InitNotification() => AndroidNative.Notification.Init(AndroidNative.ActivityClassName);

    public static void RegisterNotification(
        string title, string msg, int addDay, int intervalDay, int hour, int minute) =>
        AndroidNative.Notification.Set(title, msg, addDay, intervalDay, hour, minute, AlarmType, AlarmChannel, 0);

    /// <summary>
    /// Takes a delay in days, hours and minutes and no interval between days, unlike
    /// RegisterNotification.
    /// </summary>
    public static void RegisterNotificationOnce(string title, string msg, int addDay, int addHour, int addMinute) =>
        AndroidNative.Notification.SetOnce(title, msg, addDay, addHour, addMinute, AlarmType, AlarmChannel, 0);

    public static void CleanNotification() => AndroidNative.Notification.Clean();
}
