/*
 * Hands a pointer's entry to the callbacks bound to it.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerEnterHandler : EventSystemBaseHandler, IPointerEnter
{
    public virtual void OnPointerEnter(PointerEvent pointer) => Deliver(pointer);
}
