using Vesk;

namespace GameSDK;

/// <summary>The way to the device's notifications.</summary>
public static class NotificationManager
{
    internal const string Class = "com.vesk.notifications.EngineAPI";

    public static NotificationCallback Receiver { get; private set; } = null!;

    public static void Startup()
    {
        DesktopNotices.Install();
        Receiver = new SceneObject("MobileNotification").Add<NotificationCallback>();
        Host.Bridge.Call(Class, "startListenerNotificationEvent");
    }

    public static void Shutdown() => Receiver.Object.DestroyNow();

    public static void Schedule(LocalNotification notification) =>
        Host.Bridge.Call(Class, "scheduleNotification", notification.ToJson());

    public static void CancelAll() => Host.Bridge.Call(Class, "cancelNotification", LocalNotification.IDAll);
}
