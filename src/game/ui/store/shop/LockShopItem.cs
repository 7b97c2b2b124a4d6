using OrvoGame.Config.Home;
using OrvoGame.Player.Shop;

namespace OrvoGame.UI.Shop;

/// <summary>The secret offer of the day. It is bought without a question, and counts for no daily task.</summary>
internal sealed class LockShopItem(SceneObject root, string tabName, TradeShopCfgLine line)
    : ShopItem(root, tabName, line, ShopItemType.Normal, line.ItemID, line.ItemID)
{
    protected override void Show(ShopItemStatus status)
    {
        if (status is ShopItemStatus.Lock or ShopItemStatus.TapToUnlock)
            View.ShowSecret((ShopLockItemInfo)ItemInfo);
        else
            View.ShowGoods(ItemInfo, status, isSecret: true);
    }

    protected override void OnAvailableClick() => OnBuy();
}
