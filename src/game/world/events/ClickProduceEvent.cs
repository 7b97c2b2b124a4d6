/*
 * Announces a production by click and carries the element concerned.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class ClickProduceEvent(ElementMainEntity entity) : BaseEvent
{
    public ElementMainEntity Entity { get; } = entity;
}
