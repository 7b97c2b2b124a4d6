/*
 * EventManager doesn't filter by UIType, so a handler must compare it itself.
 */
namespace OrvoFramework.Core.Event;

public sealed class CloseUIAnimEndEvent(Type uiType) : BaseEvent
{
    public Type UIType { get; } = uiType;
}
