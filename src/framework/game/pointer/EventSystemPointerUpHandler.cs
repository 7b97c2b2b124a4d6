/*
 * Hands a release to the callbacks bound to it, undelayed.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerUpHandler : EventSystemBaseHandler, IPointerUp
{
    public virtual void OnPointerUp(PointerEvent pointer) => Deliver(pointer);
}
