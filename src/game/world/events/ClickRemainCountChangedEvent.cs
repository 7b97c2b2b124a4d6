/*
 * Carries an element and its remaining count, both as the sender gave them.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class ClickRemainCountChangedEvent(ElementMainEntity entity, int remainCount) : BaseEvent
{
    public ElementMainEntity Entity { get; } = entity;
    public int RemainCount { get; } = remainCount;
}
