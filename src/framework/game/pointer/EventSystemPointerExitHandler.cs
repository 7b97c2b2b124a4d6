/*
 * Hands a pointer's exit to the callbacks bound to it.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerExitHandler : EventSystemBaseHandler, IPointerExit
{
    public virtual void OnPointerExit(PointerEvent pointer) => Deliver(pointer);
}
