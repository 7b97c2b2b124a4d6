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

    /// <summary>
    /// A handler that fails ends it, and the sender gets the exception. A game uses <see cref="SendGuarded{T}(T)"/>.
    /// </summary>
    public static void Send<T>(T message)
        where T : BaseEvent
    {
        if (EventList.TryGetValue(message.EventName, out var listener))
            listener.Trigger(message);
    }

    public static void Send<T>()
        where T : BaseEvent, new() => Send(new T());

    /// <summary>A handler that fails is logged, and costs neither the next ones nor the sender anything.</summary>
    public static void SendGuarded<T>(T message)
        where T : BaseEvent
    {
        if (EventList.TryGetValue(message.EventName, out var listener))
            listener.TriggerGuarded(message);
    }

    public static void SendGuarded<T>()
        where T : BaseEvent, new() => SendGuarded(new T());

    private abstract class EventListener
    {
        public abstract void Trigger(BaseEvent message);

        public abstract void TriggerGuarded(BaseEvent message);
    }

    private sealed class EventListenerImpl<T> : EventListener
        where T : BaseEvent
    {
        public event Action<T>? OnEvent;

        public override void Trigger(BaseEvent message) => OnEvent?.Invoke((T)message);

        public override void TriggerGuarded(BaseEvent message)
        {
            foreach (var handler in Delegate.EnumerateInvocationList(OnEvent))
                Guard.Run((T)message, handler);
        }
    }
}
