/*
 * Tells listeners a transfer's direction once its pipeline has begun.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Player.Sync;

namespace OrvoGame.Player;

public sealed class SyncStateStartEvent(SyncMode mode) : BaseEvent
{
    public SyncMode Mode { get; } = mode;
}
