/*
 * Puts the tap through the base class's keep-and-confirm check, then removes the orb and hands its
 * number to the unlock system before the events go out; a row without a number leaves it lying.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World.Element;

/// <summary>A tap lets its blessing fly to the dead land.</summary>
public sealed class ElementBlessingOrbHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick() => DeliverOrConfirm(Deliver);

    private void Deliver()
    {
        if (!TryGetValue(out var value))
            return;
        Master.PopSelf();
        World.UnlockSys.DeliverBlessing(Tile, Master.Position, value);
        EventManager.SendGuarded(new UseElementEvent(Master));
        EventManager.SendGuarded(new ReleaseBlessEvent(value));
    }
}
