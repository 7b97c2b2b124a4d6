using Vesk;

namespace GameSDK;

/// <summary>The way to the device's notifications.</summary>
public static class NotificationManager
{
    internal const string Class = "com.vesk.notifications.EngineAPI";

    private static SceneObject? _receiver;

    public static void Startup()
    {
        DesktopNotices.Install();
        // The object has to exist before listening starts, as taps are delivered to its name.
        _receiver = new SceneObject("MobileNotification");
        _receiver.Add<NotificationCallback>();
        Host.Bridge.Call(Class, "startListenerNotificationEvent");
    }

    public static void Shutdown() => _receiver?.DestroyNow();

    public static void Schedule(LocalNotification notification) =>
        Host.Bridge.Call(Class, "scheduleNotification", notification.ToJson());

    public static void CancelAll() => Host.Bridge.Call(Class, "cancelNotification", LocalNotification.IDAll);
}
