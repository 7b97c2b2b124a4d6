using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>The one chosen element, and the taps on the ground that choose it or send it elsewhere.</summary>
internal sealed class ElementFocus(ElementLayer layer, ElementGrid grid)
{
    private TwinMarks? _twins;
    private float _untilTwins;
    private int _shownVersion;

    public ElementMainEntity? Element { get; private set; }

    public bool Set(ElementMainEntity? entity)
    {
        if (entity == Element)
            return false;
        Element?.Focus(false);
        Element = entity;
        _twins?.Hide();
        _twins = entity is null ? null : new TwinMarks(layer, entity);
        (_untilTwins, _shownVersion) = (Host.Input.DoubleClickTime, -1);
        if (entity is not null)
        {
            entity.Focus(true);
            layer.GetWorld().GetNpcLayer().SetFocusNpc(null);
            layer.GetWorld().GetLootOrbLayer().SetFocusOrb(null);
            AudioManager.PlaySound(Configure.Audio.World.FocusUri);
        }

        EventManager.SendGuarded(new ElementFocusEvent(entity));
        return true;
    }

    /// <summary>A double tap is over before the equals of the chosen element would shine.</summary>
    public void Tick(float deltaTime)
    {
        if (_twins is null || (_untilTwins -= deltaTime) > 0 || _shownVersion == grid.Version)
            return;
        _shownVersion = grid.Version;
        _twins.Show();
    }

    /// <summary>Sends the chosen element there if it can go, and lets go of it.</summary>
    public bool OnTileClick(Vector2Int tile)
    {
        var chosen = Element;
        if (chosen is not null && Send(chosen, tile))
        {
            Set(null);
            return true;
        }

        var tapped = layer.GetMainElement(tile) is { IsUnlocked: true } element && element != chosen ? element : null;
        Set(tapped);
        tapped?.OnClick();
        return tapped is not null;
    }

    private bool Send(ElementMainEntity element, Vector2Int tile)
    {
        var isFree = layer.Matcher.WithLocation(element.Location.NewPos(tile), element).Count == 0;
        if (tile == element.Location.Position || !element.CanBeSent || !isFree || !layer.MoveElement(element, tile))
            return false;
        layer.GetWorld().WorkSys.RemoveElementOrder(element);
        WorldHelper.PlayMoveEffect(tile);
        return true;
    }
}
