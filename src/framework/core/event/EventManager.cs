namespace OrvoFramework.Core.Event;

/// <summary>Hands an event to all its handlers at once, in the order they registered.</summary>
public static class EventManager
{
    private static readonly Dictionary<string, EventListener> EventList = [];

    public static bool Startup()
    {
        EventList.Clear();
        return true;
    }

    /// <summary>Handlers stay until the next start, so that the last events of a shutdown still arrive.</summary>
    public static void Shutdown()
    {
    }

    public static void Register<T>(Action<T> handler)
        where T : BaseEvent
    {
        if (!EventList.TryGetValue(typeof(T).Name, out var listener))
            EventList.Add(typeof(T).Name, listener = new EventListenerImpl<T>());
        ((EventListenerImpl<T>)listener).OnEvent += handler;
    }

    public static void UnRegister<T>(Action<T> handler)
        where T : BaseEvent
    {
        if (EventList.TryGetValue(typeof(T).Name, out var listener))
            ((EventListenerImpl<T>)listener).OnEvent -= handler;
    }

    public static void Send<T>(T message)
        where T : BaseEvent
    {
        if (EventList.TryGetValue(message.EventName, out var listener))
            listener.Trigger(message);
    }

    public static void Send<T>()
        where T : BaseEvent, new() => Send(new T());

    /// <summary>For an event that no handler may miss: one that fails is logged, and the next is called.</summary>
    public static void SendGuarded<T>()
        where T : BaseEvent, new()
    {
        var message = new T();
        if (EventList.TryGetValue(message.EventName, out var listener))
            ((EventListenerImpl<T>)listener).TriggerGuarded(message);
    }

    private abstract class EventListener
    {
        public abstract void Trigger(BaseEvent message);
    }

    private sealed class EventListenerImpl<T> : EventListener
        where T : BaseEvent
    {
        public event Action<T>? OnEvent;

        public override void Trigger(BaseEvent message) => OnEvent?.Invoke((T)message);

        public void TriggerGuarded(T message)
        {
            foreach (var handler in Delegate.EnumerateInvocationList(OnEvent))
                Guard.Run(message, handler);
        }
    }
}
