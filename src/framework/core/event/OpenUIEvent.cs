/*
 * Names a UI type; handlers for other types receive it too.
 */
namespace OrvoFramework.Core.Event;

public sealed class OpenUIEvent(Type uiType) : BaseEvent
{
    public Type UIType { get; } = uiType;
}
