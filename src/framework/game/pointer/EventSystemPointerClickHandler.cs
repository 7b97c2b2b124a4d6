/*
 * Hands a click to its callbacks without any delay or animation.
 */
namespace OrvoFramework.Game;

public class EventSystemPointerClickHandler : EventSystemBaseHandler, IPointerClick
{
    public virtual void OnPointerClick(PointerEvent pointer) => Deliver(pointer);
}
