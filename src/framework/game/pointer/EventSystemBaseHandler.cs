namespace OrvoFramework.Game;

/// <summary>The callbacks of one kind of pointer event on one object.</summary>
public abstract class EventSystemBaseHandler : Component, IDisposable
{
    private Action<EventSystemData>? _eventCallback;
    private Action? _eventCallbackEx;

    public void AddCallback(Action<EventSystemData>? callback) => _eventCallback += callback;

    public void AddCallback(Action? callback) => _eventCallbackEx += callback;

    /// <summary>The last one of its like; none given, all.</summary>
    public void RemoveCallback(Action<EventSystemData>? callback) =>
        _eventCallback = callback is null ? null : _eventCallback - callback;

    /// <inheritdoc cref="RemoveCallback(Action{EventSystemData})"/>
    public void RemoveCallback(Action? callback) =>
        _eventCallbackEx = callback is null ? null : _eventCallbackEx - callback;

    public virtual void Dispose()
    {
        _eventCallback = null;
        _eventCallbackEx = null;
    }

    /// <summary>Callbacks that want data get none when the event came from no pointer.</summary>
    protected void Deliver(PointerEvent? pointer)
    {
        _eventCallback?.Invoke(pointer is null ? null! : new EventSystemData(pointer));
        _eventCallbackEx?.Invoke();
    }
}
