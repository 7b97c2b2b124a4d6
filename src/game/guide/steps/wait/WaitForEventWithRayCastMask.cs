/*
 * Adds blocked input and a claim on the screen to the wait for an event of type T.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Guide;

public class WaitForEventWithRayCastMask<T> : WaitForEvent<T>
    where T : BaseEvent
{
    public override bool TakesScreen => true;

    protected override void OnStart()
    {
        base.OnStart();
        BlockInput();
    }
}
