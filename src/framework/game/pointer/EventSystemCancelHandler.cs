/*
 * Delivers a cancel without a pointer, so callbacks that want data receive null.
 */
namespace OrvoFramework.Game;

public class EventSystemCancelHandler : EventSystemBaseHandler, ICancel
{
    public virtual void OnCancel() => Deliver(null);
}
