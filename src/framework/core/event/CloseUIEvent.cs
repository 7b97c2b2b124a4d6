/*
 * Reaches all handlers of this class, whichever UI type it carries.
 */
namespace OrvoFramework.Core.Event;

public sealed class CloseUIEvent(Type uiType) : BaseEvent
{
    public Type UIType { get; } = uiType;
}
