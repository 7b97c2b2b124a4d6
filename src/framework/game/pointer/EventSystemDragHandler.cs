/*
 * Hands each drag movement to the callbacks bound to it.
 */
namespace OrvoFramework.Game;

public class EventSystemDragHandler : EventSystemBaseHandler, IDrag
{
    public virtual void OnDrag(PointerEvent pointer) => Deliver(pointer);
}
