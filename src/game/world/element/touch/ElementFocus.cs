using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>The one chosen element, and the taps on the ground that choose it or send it elsewhere.</summary>
internal sealed class ElementFocus(ElementLayer layer)
{
    public ElementMainEntity? Element { get; private set; }

    public bool Set(ElementMainEntity? entity)
    {
        if (entity == Element)
            return false;
        Element?.Focus(false);
        Element = entity;
        if (entity is not null)
        {
            entity.Focus(true);
            layer.GetWorld().GetNpcLayer().SetFocusNpc(null);
            layer.GetWorld().GetLootOrbLayer().SetFocusOrb(null);
            AudioManager.PlaySound(Configure.Audio.World.FocusUri);
        }

        EventManager.Send(new ElementFocusEvent(entity));
        return true;
    }

    public bool OnTileClick(Vector2Int tile)
    {
        if (!layer.IsValidPosition(tile))
            return false;
        if (Element is { } chosen)
        {
            SendTo(chosen, tile);
            Set(null);
            return true;
        }

        if (layer.GetMainElement(tile) is not { IsUnlocked: true } element)
            return false;
        Set(element);
        element.OnClick();
        return true;
    }

    private void SendTo(ElementMainEntity element, Vector2Int tile)
    {
        if (tile == element.Location.Position || !layer.MoveElement(element, tile))
            return;
        layer.GetWorld().WorkSys.RemoveElementOrder(element);
        WorldHelper.PlayMoveEffect(tile);
    }
}
