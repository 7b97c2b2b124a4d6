/*
 * Carries one guide id, fixed at construction, to whoever receives the event.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class ClickMaskEvent(int guideId) : BaseEvent
{
    public int GuideId { get; } = guideId;
}
