/*
 * Hands the end of a drag to the callbacks bound to it.
 */
namespace OrvoFramework.Game;

public class EventSystemEndDragHandler : EventSystemBaseHandler, IDragEnd
{
    public virtual void OnEndDrag(PointerEvent pointer) => Deliver(pointer);
}
