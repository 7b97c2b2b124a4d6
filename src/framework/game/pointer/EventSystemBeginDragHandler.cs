/*
 * Hands the start of a drag to the callbacks bound to it.
 */
namespace OrvoFramework.Game;

public class EventSystemBeginDragHandler : EventSystemBaseHandler, IDragBegin
{
    public virtual void OnBeginDrag(PointerEvent pointer) => Deliver(pointer);
}
