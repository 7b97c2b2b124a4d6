/*
 * Carries an element's new tap count, which ClickProducer stores in the record before sending.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Element;

namespace OrvoGame.World;

public sealed class ClickRemainCountChangedEvent(ElementMainEntity entity, int remainCount) : BaseEvent
{
    public ElementMainEntity Entity { get; } = entity;

    public int RemainCount { get; } = remainCount;
}
