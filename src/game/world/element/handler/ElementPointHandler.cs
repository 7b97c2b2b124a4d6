/*
 * Removes the element, adds its number to the world's points at its tile and shows it as a label
 * with a sound; a row without a number leaves it untouched.
 */
using OrvoFramework.Game;
using OrvoGame.Player.Currency;
using OrvoGame.UI;

namespace OrvoGame.World.Element;

/// <summary>A tap adds to the world's score.</summary>
public sealed class ElementPointHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick()
    {
        if (!TryGetValue(out var value))
            return;
        Master.PopSelf();
        World.AddPoint(value, Tile);
        LabelHelper.ShowWorldPointFloatLabel(World.GetMapLayer(WorldLayerType.ElementFront), Master.Position, value);
        AudioManager.PlaySound(Configure.Audio.ResIncLargeUri[(int)CurrencyType.Gem]);
    }
}
