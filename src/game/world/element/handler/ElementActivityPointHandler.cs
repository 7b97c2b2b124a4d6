/*
 * Shows the number in the element's row as a floating label, removes the element and announces the
 * same number in an ActivityCollectEvent. Outside an activity world, or when the row holds no
 * number, it stays where it is.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Player.Activity;
using OrvoGame.UI;

namespace OrvoGame.World.Element;

/// <summary>In an event's world a tap collects the event's points.</summary>
public sealed class ElementActivityPointHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick()
    {
        if (!WorldHelper.IsActivityWorld() || !TryGetValue(out var value))
            return;
        LabelHelper.ShowWorldFloatLabel(World.GetMapLayer(WorldLayerType.ElementFront), Master.Position, value);
        Master.PopSelf();
        EventManager.SendGuarded(new ActivityCollectEvent(value));
    }
}
