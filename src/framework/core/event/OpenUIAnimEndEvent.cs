/*
 * Handlers learn from UIType which UI type the sender meant.
 */
namespace OrvoFramework.Core.Event;

public sealed class OpenUIAnimEndEvent(Type uiType) : BaseEvent
{
    public Type UIType { get; } = uiType;
}
