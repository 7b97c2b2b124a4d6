/*
 * Asks for confirmation before each purchase of a daily offer, whatever its currency.
 */
using OrvoGame.Config.Home;
using OrvoGame.Player.Shop;

namespace OrvoGame.UI.Shop;

internal sealed class DailyShopItem(SceneObject root, string tabName, TradeShopCfgLine line)
    : ShopItem(root, tabName, line, ShopItemType.Daily, line.ItemID, line.ItemID)
{
    protected override void OnAvailableClick() => AskThenBuy();
}
