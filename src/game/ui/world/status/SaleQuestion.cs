using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace OrvoGame.UI.World;

/// <summary>Before workers and precious things are sold, the player is asked. What was asked about is what goes.</summary>
internal static class SaleQuestion
{
    public static void SellOrAsk(StatusCard card)
    {
        var price = WorldHelper.IsCampWorld() ? card.SalePrice : 0;
        Analyzer.CoreEntity.ClickSell(card.ID);
        if (card.Entity is BaseNpc || (card.Entity is ElementMainEntity element && element.NeedSellOrDestroyConfirm()))
            Ask(card, price);
        else
            WorldSale.Sell(card.Entity, card.ID, price);
    }

    private static void Ask(StatusCard card, int price)
    {
        var (text, answer, icon) = price != 0
            ? (Lang.Get(714, price), 715, Configure.Common.CoinIconUri)
            : (Lang.Get(716), 717, Configure.Common.AshcanUri);
        MessageBoxHelper.ShowWorldStatus(
            116, text, answer, 1814, OnAnswer, WorldHelper.GetElementOrNpcIconUri(card.ID), icon);
        Analyzer.DlgSell.Show(card.ID);

        void OnAnswer(MessageBoxButton button)
        {
            if (button != MessageBoxButton.First)
                Analyzer.DlgSell.ClickClose(card.ID);
            else if (WorldSale.Sell(card.Entity, card.ID, price))
                Analyzer.DlgSell.ClickConfirm(card.ID);
        }
    }
}
