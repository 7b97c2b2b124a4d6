/*
 * Hands listeners the floating entity that the event is about.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class PushFloatingEvent(FloatingNormalEntity entity) : BaseEvent
{
    public FloatingNormalEntity Entity { get; } = entity;
}
