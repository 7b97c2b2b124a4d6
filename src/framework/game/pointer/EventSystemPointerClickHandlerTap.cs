/*
 * Adds delayed click callbacks to the bounce animation of its base.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerClickHandlerTap : EventSystemClickTap, IPointerClick
{
    public virtual void OnPointerClick(PointerEvent pointer) => DeliverLater(pointer);
}
