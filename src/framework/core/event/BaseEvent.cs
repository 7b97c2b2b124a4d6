namespace OrvoFramework.Core.Event;

/// <summary>Sent through <see cref="EventManager"/> under its class name, which must be unique.</summary>
public abstract class BaseEvent
{
    protected BaseEvent() => EventName = GetType().Name;

    public string EventName { get; }
}
