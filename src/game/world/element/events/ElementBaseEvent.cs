/*
 * Gives events their element and its kind, which is None for a null element.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World.Element;

public abstract class ElementBaseEvent(ElementMainEntity master) : BaseEvent
{
    public ElementMainEntity Master { get; } = master;

    public ElementKind Kind { get; } = master?.Kind ?? ElementKind.None;
}
