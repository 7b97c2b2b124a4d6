using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;

namespace OrvoGame.UI.World;

/// <summary>
/// Before workers, precious things and what an isle has too few of are given away, the player is asked. What was asked
/// about is what goes.
/// </summary>
internal static class SaleQuestion
{
    public static void SellOrAsk(StatusCard card)
    {
        var price = WorldHelper.IsCampWorld() ? card.SalePrice : 0;
        Analyzer.CoreEntity.ClickSell(card.ID);
        var warning = WarningFor(card.Entity);
        if (warning != 0 || card.Entity is BaseNpc || (card.Entity as ElementMainEntity)?.NeedSellOrDestroyConfirm() == true
            || IsScarce(card.Entity))
            Ask(card, price, warning);
        else
            WorldSale.Sell(card.Entity, card.ID, price);
    }

    /// <summary>
    /// Nothing comes back on an isle, and without this one those that are left might never merge. What a bubble holds
    /// is hardly ever to spare.
    /// </summary>
    private static bool IsScarce(WorldBaseEntity thing) => !WorldHelper.IsCampWorld()
        && (thing is LootOrbEntity || (thing is ElementMainEntity element
            && element.GetLayer().Matcher.WithID(element.ElementID).Count <= MergeYield.SmallestGroup));

    /// <summary>A text, or 0. Also one of many may be vital: the goal can ask for all of them.</summary>
    private static int WarningFor(WorldBaseEntity thing)
    {
        if (!WorldHelper.IsLevelWorld() || WorldManager.GetWorld() is not { } isle
            || isle.MissionSys.GetMission(0) is not { } goal)
            return 0;
        var outlook = new Outlook(isle);
        return outlook.Needs(thing, goal) ? TextId.GoalNeedsIt
            : outlook.Needs(thing, goal, hasLuck: false) ? TextId.GoalNeedsLuck
            : 0;
    }

    private static void Ask(StatusCard card, int price, int warning)
    {
        var (text, answer, icon) = price != 0
            ? (Lang.Get(TextId.SellingGives, price), TextId.Sell, Configure.Common.CoinIconUri)
            : (Lang.Get(TextId.AskThrowAway), TextId.ThrowAway, Configure.Common.AshcanUri);
        if (warning != 0)
            text = $"{Lang.Get(warning)}\n{text}";
        MessageBoxHelper.ShowWorldStatus(
            TextId.AskSayGoodbye, text, answer, TextId.Cancel, OnAnswer,
            WorldHelper.GetElementOrNpcIconUri(
                card.Entity is LootOrbEntity orb ? orb.Info.GetSortedItemList()[0] : card.ID),
            icon);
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
