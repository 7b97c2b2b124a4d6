/*
 * Tells listeners a day number, fixed when the event is made.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class DailyChargeStateChangedEvent(int day) : BaseEvent
{
    public int Day { get; } = day;
}
