/*
 * Holds the guide until an event of type T arrives, whatever it carries.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Guide;

public class WaitForEvent<T> : HelpGuideStep
    where T : BaseEvent
{
    protected override void OnStart() => FinishOn<T>();
}
