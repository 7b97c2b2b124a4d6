/*
 * Announces an automatic production and carries the element it concerns.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class AutoProduceEvent(ElementMainEntity entity) : BaseEvent
{
    public ElementMainEntity Entity { get; } = entity;
}
