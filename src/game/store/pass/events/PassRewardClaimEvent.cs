/*
 * Carries one level number, fixed when the event is built, to its listeners.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Pass;

public sealed class PassRewardClaimEvent(int level) : BaseEvent
{
    public int Level { get; } = level;
}
