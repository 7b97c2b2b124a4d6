/*
 * Taps shop cards whose status is TapToUnlock, or else buys a daily offer while a mission asks for
 * it. IsDue and Do read the same live properties, so Do looks again and does nothing if both are
 * gone. Reach opens the shop and the tab, scrolls to the card and returns the path to tap.
 */
using OrvoGame.Config.Home;
using OrvoGame.Data.Instruction;
using OrvoGame.Player;
using OrvoGame.Player.Shop;
using OrvoGame.World.Mission;

namespace Tolvan.Play;

/// <summary>Turns over the cards that stars have earned, and buys daily offers for a task.</summary>
internal sealed class ShopRound(Visit visit) : Errand(visit)
{
    private static readonly string[] Tabs = ["DailyUI", "NpcUI", "TreasureUI", "BuildUI"];

    public override bool IsDue => Sight.Bar("NavShop") is not null && (NewCard is not null || Bargain is not null);

    private static ShopSystem Shop => PlayerManager.ShopSys;

    /// <summary>
    /// The state is asked with the tab's number, the list with one less: tab 3 reads list 2. Tab 0
    /// holds the daily offers and is left out.
    /// </summary>
    public static IEnumerable<NormalShopCfgLine> Cards => Enumerable.Range(1, Tabs.Length - 1)
        .Where(InstructionDataManager.Instance.GetShopState)
        .SelectMany(static tab => Shop.GetCurrentNormalItemCfgListByType(tab - 1));

    private static NormalShopCfgLine? NewCard =>
        Cards.FirstOrDefault(static card => Shop.GetCfgStatus(card) == ShopItemStatus.TapToUnlock);

    private static ShopItemInfo? Bargain =>
        Shop.IsDailyEnable() && IsAsked(MissionType.DailyShop)
            ? Shop.ShopInfo.ShopDailyItemInfoList.OfType<ShopItemInfo>()
                .Where(static offer => offer.HasStock && CanSpare(offer.Price)).MinBy(static offer => offer.Price)
            : null;

    public override void Do()
    {
        if (NewCard is { } card)
        {
            Claim(Deed.ShopUnlock, Reach(card.Type, card.ID), () => Shop.GetRecord(card)!.Unlock);
        }
        else if (Bargain is { Balance: var stock } offer)
        {
            Visit.Tap(Reach(0, offer.ID));
            // The stock was read before the tap, so a fall from 3 to 2 in the same offer proves
            // the trade.
            Claim(Deed.Trade, Yes, () => offer.Balance < stock);
        }
    }

    public string Reach(int tab, int line)
    {
        var card = $"ShopItem_{line}/Content";
        if (!Widgets.IsShown("ShopUI"))
            Visit.Tap("NavigationUI/NavShop");
        if (!Widgets.IsShown($"ShopUI/Content/{Tabs[tab]}/ContentUI"))
            Visit.Tap($"ShopUI/Content/{Tabs[tab]}/TitleButton");
        Visit.ScrollTo(card);
        return card;
    }
}
