/*
 * Carries a point value, fixed when it is made, to listeners.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Activity;

public sealed class ActivityCollectEvent(int pointValue) : BaseEvent
{
    public int PointValue { get; } = pointValue;
}
