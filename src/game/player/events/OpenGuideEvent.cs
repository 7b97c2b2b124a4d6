/*
 * Passes a guide group's id to whoever listens.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player;

public sealed class OpenGuideEvent(int guideGroupId) : BaseEvent
{
    public int GuideGroupId { get; } = guideGroupId;
}
