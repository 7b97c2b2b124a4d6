using OrvoFramework.Core.Event;
using OrvoGame.Player.Sync;

namespace OrvoGame.Player;

/// <summary>A transfer has ended. The next can begin once all have heard of it.</summary>
public sealed class SyncStateCompleteEvent(SyncMode mode, SyncErrorCode errorCode) : BaseEvent
{
    public SyncMode Mode { get; } = mode;

    public SyncErrorCode ErrorCode { get; } = errorCode;
}
