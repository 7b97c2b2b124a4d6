namespace OrvoFramework.Game;

public class EventSystemCancelHandler : EventSystemBaseHandler
{
    public virtual void OnCancel() => Deliver(null);
}
