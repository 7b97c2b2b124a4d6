namespace OrvoFramework.Core.Event;

/// <summary>Base of everything sent through <see cref="EventManager"/>; class names are the keys, so keep them unique.</summary>
public abstract class BaseEvent
{
    protected BaseEvent() => EventName = GetType().Name;

    public string EventName { get; }
}
