/*
 * Shows the player's stars against the needed ones until the offer is unlocked, and the goods
 * after that. A tap on an available offer first looks for building room, then asks a question if
 * it costs gems, and otherwise buys at once.
 */
using OrvoFramework.Extend;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;

namespace OrvoGame.UI.Shop;

/// <summary>An offer that is always there, once the player has its stars.</summary>
internal sealed class NormalShopItem(SceneObject root, string tabName, NormalShopCfgLine line)
    : ShopItem(root, tabName, line, ShopItemType.Normal, line.ItemID, line.ItemPutID)
{
    private Vector2Int Size => ConfigManager.Element[line.ItemID]!.Size;

    protected override void Show(ShopItemStatus status)
    {
        if (status is ShopItemStatus.Lock or ShopItemStatus.TapToUnlock)
            View.ShowStars(HomeManager.GetStarCount(), line.UnlockStar);
        else
            base.Show(status);
    }

    protected override void OnAvailableClick()
    {
        // The room check comes first, so a building that fits nowhere in view is refused before
        // any question or payment.
        if (line.Type == ShopSystem.BuildTab && MiscHelper.FindRoomInView(Size) is null)
        {
            MessageBoxHelper.ShowOkStringBox(
                Lang.Get(TextId.NoRoomToBuild), Lang.Get(TextId.BuildingNeedsRoom).Format(Size.X, Size.Y), TextId.OK);
            Report("fail_land");
        }
        else if (line.CurrencyType == CurrencyType.Gem && ItemInfo.Price > 0)
            AskThenBuy();
        else
            OnBuy();
    }

    protected override void OnBuy()
    {
        Report("success");
        base.OnBuy();
    }
}
