namespace OrvoFramework.Core.Event;

/// <summary>Handlers that are unregistered together. It can be used again afterwards.</summary>
public sealed class Subscriptions : IDisposable
{
    private Action? _unregister;

    public void On<T>(Action<T> handler)
        where T : BaseEvent
    {
        EventManager.Register(handler);
        _unregister += () => EventManager.UnRegister(handler);
    }

    public void Dispose()
    {
        _unregister?.Invoke();
        _unregister = null;
    }
}
