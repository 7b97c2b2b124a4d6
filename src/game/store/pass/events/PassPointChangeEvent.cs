/*
 * Carries one flag, fixed when the event is built, to its listeners.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Pass;

public sealed class PassPointChangeEvent(bool upGrade) : BaseEvent
{
    public bool UpGrade { get; } = upGrade;
}
