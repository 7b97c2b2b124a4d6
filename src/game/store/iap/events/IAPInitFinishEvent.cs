/*
 * Tells listeners, by one fixed flag, whether initialisation succeeded.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.IAP;

public sealed class IAPInitFinishEvent(bool success) : BaseEvent
{
    public bool Success { get; } = success;
}
