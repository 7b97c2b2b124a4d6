/*
 * Announces a new floating bundle, as the last step of its constructor.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.Floating;

namespace OrvoGame.World;

public sealed class PushFloatingEvent(FloatingNormalEntity entity) : BaseEvent
{
    public FloatingNormalEntity Entity { get; } = entity;
}
