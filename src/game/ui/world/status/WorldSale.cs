/*
 * Takes a worker, an orb or an element off the map and adds its price in coins. Request fixes the
 * price and either sells at once or goes through Ask, whose answer leads to the same Sell.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler.World;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;

namespace OrvoGame.UI.World;

/// <summary>Parting with something on the map: for coins in the camp, for nothing elsewhere.</summary>
internal static class WorldSale
{
    /// <summary>Workers and precious things ask first. What was asked about is what goes.</summary>
    public static void Request(StatusCard card)
    {
        // Fixed once and handed on, so the question and the payment name the same amount.
        var price = WorldHelper.IsCampWorld() ? card.SalePrice : 0;
        Analyzer.CoreEntity.ClickSell(card.ID);
        // An orb is neither of the two, so it goes without a question.
        if (card.Entity is BaseNpc || (card.Entity is ElementMainEntity element && element.NeedSellOrDestroyConfirm()))
            Ask(card, price);
        else
            Sell(card, price);
    }

    private static void Ask(StatusCard card, int price)
    {
        // A price of 0 turns the sale into throwing away, and text, button and icon change
        // together.
        var (text, answer, icon) = price != 0
            ? (Lang.Get(714, price), 715, Configure.Common.CoinIconUri)
            : (Lang.Get(716), 717, Configure.Common.AshcanUri);
        MessageBoxHelper.ShowWorldStatus(
            116, text, answer, 1814, OnAnswer, WorldHelper.GetElementOrNpcIconUri(card.ID), icon);
        Analyzer.DlgSell.Show(card.ID);

        void OnAnswer(MessageBoxButton button)
        {
            // Any answer but the first button counts as a refusal, and a confirmation is reported
            // only if the sale took place.
            if (button != MessageBoxButton.First)
                Analyzer.DlgSell.ClickClose(card.ID);
            else if (Sell(card, price))
                Analyzer.DlgSell.ClickConfirm(card.ID);
        }
    }

    private static bool Sell(StatusCard card, int price)
    {
        // While the question was open the thing may have vanished or the world been left; then
        // nothing is removed or paid.
        if (!card.Entity.IsAlive || WorldManager.GetWorld() is not { } world)
            return false;
        // Place and tile are read before Remove takes the thing off the map, as the animation and
        // the coins start there. An element knows its tile, for others it is worked out from the
        // position.
        var position = card.Entity.Position;
        var tile = (card.Entity as ElementMainEntity)?.Location.Position ?? world.GetTileIndexWithWorldPos(position);
        var source = Remove(card.Entity);
        Analyzer.CoreEntity.Sell(card.ID);
        Analyzer.ActCoinGet.Sell(price, card.ID);
        WorldHelper.PlaySellAnimation(position);
        world.AddCurrencyFromWorld(tile, source, CurrencyType.Coin, price);
        AudioManager.PlaySound(Configure.Audio.World.ElementSellUri);
        return true;
    }

    private static CurrencySourceType Remove(WorldBaseEntity entity)
    {
        // Removes the thing and tells under which source its coins are booked. Whatever is neither
        // worker nor orb must be an element, or the cast throws.
        switch (entity)
        {
            case BaseNpc npc:
                // A worker also has to leave the stored data, not only the map.
                NpcDataHandler.PopNpc(npc);
                npc.PopSelf();
                return CurrencySourceType.SaleNpc;
            case LootOrbEntity orb:
                orb.PopSelf();
                return CurrencySourceType.Orb;
            default:
                ((ElementMainEntity)entity).PopSelf();
                return CurrencySourceType.SaleElement;
        }
    }
}
