/*
 * Reports dragon power before and after a change; KeySystem answers it with KeyStateChangedEvent.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class DragonPowerChangedEvent(int origin, int current) : BaseEvent
{
    public int Origin { get; } = origin;

    public int Current { get; } = current;

    public int ChangeValue => Current - Origin;
}
