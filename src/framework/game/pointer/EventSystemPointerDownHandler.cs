/*
 * Hands a press to the callbacks bound to it, undelayed.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerDownHandler : EventSystemBaseHandler, IPointerDown
{
    public virtual void OnPointerDown(PointerEvent pointer) => Deliver(pointer);
}
