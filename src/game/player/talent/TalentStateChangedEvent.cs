/*
 * Carries only the talent's type; listeners must fetch the value themselves.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Talent;

public sealed class TalentStateChangedEvent(TalentType type) : BaseEvent
{
    public TalentType Type { get; } = type;
}
