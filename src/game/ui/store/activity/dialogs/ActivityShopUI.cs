/*
 * Sells the helpers of an event's island for gems. OnOpen draws the fixed part of each offer once
 * through ShowOffer, then ShowStock draws what depends on the balance and runs again after a
 * purchase. A tap on a price goes to Ask, which checks the gems, asks for confirmation and leaves
 * the purchase to ActivityDataHandler.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config.Activity;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>Three helpers for the event's island, each with three extras, for gems.</summary>
public sealed class ActivityShopUI() : DialogUI(UIDepthMode.Top, 1)
{
    private int _activityId;
    private ActivityShopCfgLine _cfg = null!;

    /// <summary>
    /// Looked up on each use, so that ShowStock sees the balances as they are after a purchase.
    /// </summary>
    private static ShopItemInfo[] Stock => PlayerManager.ActivitySys.Info.ShopItemInfoList!;

    public override void OnBack()
    {
        Analyzer.EventDlgShop.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _activityId = (int)paramsList[0]!;
        _cfg = PlayerManager.ActivitySys.GetActivityShopCfg(_activityId)!;
        // One index ties three things together: the config item, its entry in Stock and its slot.
        // Their order must match, as index 0 means ItemList[0], Stock[0] and ShopItem1.
        foreach (var (index, item) in _cfg.ItemList.Index())
            ShowOffer(index, item);
        ShowStock();
        this.AddButton("Dialog/CloseButton", OnBack);
        Analyzer.EventDlgShop.Show(PlayerManager.ActivitySys.Island.GetShopEnableCount());
    }

    private SceneObject Slot(int index) => FindChild($"Dialog/Content/ShopItem{index + 1}")!;

    private void ShowOffer(int index, ActivityShopItem item)
    {
        var slot = Slot(index);
        slot.SetText("NameText", WorldHelper.GetElementOrNpcName(item.DetailID));
        slot.SetText("LevelText", RewardCell.FormatLevel(WorldHelper.GetElementOrNpcLevel(item.DetailID)));
        slot.ShowThing("ContentBg/ContentImage", item.DetailID);
        foreach (var (i, id) in item.ContainIDList!.Index())
            slot.ShowThing($"Reward/Icon/Item{i + 1}", id);
        // The button is wired here and not in ShowStock, which runs repeatedly.
        slot.Find("PriceButton").AddButton(() => Ask(index, item));
    }

    private void ShowStock()
    {
        foreach (var (index, item) in _cfg.ItemList.Index())
        {
            var (slot, balance) = (Slot(index), Stock[index].Balance);
            // A balance of 2 shows the count and the price, and 0 shows the sold-out sign and the
            // cover. A negative balance shows the price without a count.
            UIHelper.SetActive(slot, "CountContent", balance > 0);
            slot.SetText("CountContent/Text", Lang.Get(TextId.CountLeft, balance));
            UIHelper.SetActive(slot, "SoldOut", balance == 0);
            UIHelper.SetActive(slot, "CoverImage", balance == 0);
            UIHelper.SetActive(slot, "PriceButton", balance != 0);
            slot.SetGemPrice("PriceButton/Text", item.Cost);
        }
    }

    private void Ask(int index, ActivityShopItem item)
    {
        // Too few gems end the matter here with a toast, before any confirmation box.
        if (!PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, item.Cost))
        {
            Analyzer.EventDlgShop.ClickItem(Stock[index].ID, false);
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }

        MessageBoxHelper.ShowPurchaseBox(item.DetailID, item.Cost, answer =>
        {
            // The purchase is tried only after the first button, since the right side of the test
            // is skipped for other answers. A failed purchase leaves the slots as they were.
            if (answer != MessageBoxButton.First || !ActivityDataHandler.BuyActivity(index, _cfg, _activityId))
                return;
            AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
            ShowStock();
            SfxManager.PlayParticleSfx(Slot(index).Find("ContentBg"), ResDefine.SfxHome.EffShopBuy);
        });
    }
}
