using OrvoFramework.Core.Event;

namespace GameSDK;

/// <summary>Whether the game can offer a rewarded ad now.</summary>
public sealed class AdRewardStateChangeEvent(bool isReady) : BaseEvent
{
    public bool IsReady { get; } = isReady;
}
