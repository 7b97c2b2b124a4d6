/*
 * Reads an area's ID from the element's row and records that area as paid in the player's home
 * info. If it is paid for already, the element is exchanged for its shop price in gems. Either way
 * it is used up; only a bad ID leaves it lying.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;

namespace OrvoGame.World.Element;

/// <summary>
/// A deed: a tap gives the player one of the areas that are sold. Who has bought the area meanwhile gets the gems back.
/// </summary>
public sealed class ElementUnlockFogHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick()
    {
        if (!int.TryParse(Params, out var chunkID) || !Configure.World.FogPaidInfo.ContainsKey(chunkID))
        {
            LogBadParams();
            return;
        }
        if (HomeManager.IsPaidFogChunk(chunkID))
        {
            GiveBack();
            return;
        }
        // Recorded before the event goes out, so that whoever answers it finds the area already
        // owned.
        PlayerManager.GetHomeInfo().AddPaidChunk(chunkID);
        Master.PopSelf();
        EventManager.SendGuarded(new KeyStateChangedEvent());
        ToastHelper.Show(Lang.Get(TextId.AreaIsYours));
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
    }

    private void GiveBack()
    {
        // The refund is the price in the first shop line that sells this element, or 0 when no
        // line does.
        var price = ConfigManager.NormalShop.GetLineList().Values
            .FirstOrDefault(line => line.ItemID == Master.ElementID)?.Price ?? 0;
        Master.PopSelf();
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, price);
        CurrencyHelper.PlayFlyAnimation(CurrencyType.Gem, price, Master.Position);
    }
}
