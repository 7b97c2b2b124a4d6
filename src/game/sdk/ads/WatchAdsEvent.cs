/*
 * Tells the game that a rewarded ad has closed, and whether it was completed.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame;

public sealed class WatchAdsEvent(bool isReward) : BaseEvent
{
    public bool IsReward { get; } = isReward;
}
