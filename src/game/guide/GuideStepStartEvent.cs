/*
 * Tells listeners which step is due, by its combined number.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Guide;

public sealed class GuideStepStartEvent(int guideID) : BaseEvent
{
    public int GuideID { get; } = guideID;
}
