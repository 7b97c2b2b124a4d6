/*
 * Connects taps with the element's click production and with the work system. A single tap goes
 * through the confirm check to Produce; a double tap tries Produce directly and, failing that,
 * looks at the element's state to order collecting or an attack. CallWorker prefers an order that
 * exists already to publishing a new one.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World.Work;

namespace OrvoGame.World.Element;

/// <summary>A tap produces; a double tap that produces nothing calls a worker.</summary>
public sealed class ElementNormalHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override bool IsUseful => Master.Fission?.GetClick()?.CanProduce() == true;

    public override void OnClick() => DeliverOrConfirm(() => Produce());

    public override void OnDoubleClick()
    {
        // An element with a reason to be kept ends the double tap here, without question or toast.
        // Otherwise Produce runs as part of the test, and its success leaves no work to order.
        if (ElementLayer.WhyKeep(Master) is not null || Produce())
            return;
        if (Master.IsState(ElementState.Collect))
            CallWorker();
        else if (Master.IsState(ElementState.BeAttack))
            Publish(new WorkOrderDescriptor(Master, WorkContentType.Attack, true), ElementFeedback.Above(Master));
    }

    /// <summary>What opens only at home shakes its head elsewhere.</summary>
    private bool Produce()
    {
        // A click without a producer only adds the shake; Process is still called, and its result
        // alone decides what is returned.
        if (Master.Fission?.GetClick() is { } click && click.GetProducer() is null)
            Master.Actor.Shake();
        return Master.Fission?.Process(FissionType.Click, false, true) is not null;
    }

    private void CallWorker()
    {
        var layer = Master.GetLayer();
        if (layer.GetFocusElement() == Master)
            layer.SetFocusElement(null);
        // An order with a worker limit is pushed on rather than doubled: whether or not that
        // succeeds, nothing new is published.
        if (World.WorkSys.PickupOrder(Master) is { } order && order.IsLimitWorker())
        {
            if (order.ForceWorkOneContract())
                PlayCall();
            return;
        }
        // Work needs an empty tile near the element, except on a build site.
        if (Master.Kind != ElementKind.BuildSite && !layer.HasEmptyPosition(Tile))
        {
            MiscHelper.ShowNoPlaceToast(ElementFeedback.Above(Master));
            return;
        }
        Publish(WorkOrderDescriptor.ToWorkOn(Master, true), ElementFeedback.Above(Master) + Master.MiddleOffset);
    }

    private void Publish(WorkOrderDescriptor order, Vector2 toastPosition)
    {
        var state = World.WorkSys.PublishOrder(order);
        WorldHelper.ShowWorkPublishStateToast(state, toastPosition);
        if (state == WorkPublishState.Succeed)
            PlayCall();
    }

    private void PlayCall()
    {
        ElementFeedback.PlayTapEffect(Master);
        AudioManager.PlaySound(Configure.Audio.World.CallNpcUri);
    }
}
