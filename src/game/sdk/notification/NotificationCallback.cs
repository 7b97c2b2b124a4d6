namespace Vesk;

/// <summary>The device's library finds it by its object's name, and tells it of taps.</summary>
public sealed class NotificationCallback : Component
{
    public static Action<LocalNotification>? Tapped { get; set; }

    public void OnNewNotification(string json) => Tapped?.Invoke(LocalNotification.FromJson(json));
}
