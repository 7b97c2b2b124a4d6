/*
 * Adds delayed click callbacks to the squash animation of its base.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerClickHandlerAnim : EventSystemClickAnim, IPointerClick
{
    public virtual void OnPointerClick(PointerEvent pointer) => DeliverLater(pointer);
}
