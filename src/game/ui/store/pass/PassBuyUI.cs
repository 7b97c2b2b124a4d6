/*
 * Shows what the normal and the high ticket bring, with their prices, and starts the purchase of
 * the one chosen. Opening first checks that the pass is available and otherwise closes at once,
 * before a button or listener is set up. The prices are looked up again at each use, so the texts,
 * the reports and the purchase clicks take the current value.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using OrvoGame.Player.Pass;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>Offers the two tickets. It closes as the store takes over.</summary>
public sealed class PassBuyUI() : DialogUI(UIDepthMode.Top, 10)
{
    private const string Normal = "Dialog/Content/Normal";
    private const string High = "Dialog/Content/Supper";

    private static PassSystem Pass => PlayerManager.PassSys;
    private static string NormalPrice => PlayerManager.IAPSys.GetProductLocalPrice(Pass.GetChargeID());
    private static string HighPrice => PlayerManager.IAPSys.GetProductLocalPrice(Pass.GetHighChargeID());

    public override void OnBack()
    {
        Analyzer.DlgBattlePassPurchace.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // The wish may have waited in the queue.
        if (!Pass.IsAvailable())
        {
            UIQueueHelper.Close(this);
            return;
        }
        ShowGifts(FindChild(Normal + "/Items")!);
        ShowGifts(FindChild(High + "/Items")!);
        this.SetText(High + "/Items/Item3/Count", $"+{Pass.GetHighChargePointBonus()}");
        ShowPrices();
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton(Normal + "/BuyButton", () => Buy(NormalPrice, PassDataHandler.BuyNormalPass));
        this.AddButton(High + "/BuyButton", () => Buy(HighPrice, PassDataHandler.BuyHighPass));
        // The dialog may open before the store has finished starting up, so the prices are written
        // again then.
        Listen<IAPInitFinishEvent>(ShowPrices);
        Analyzer.DlgBattlePassPurchace.Show(
            Pass.GetPassID(), Pass.Levels.GetCurrentLevel() + 1, Pass.GetPoint(), Pass.GetRemainSeconds(), NormalPrice,
            HighPrice);
    }

    private static void ShowGifts(SceneObject items)
    {
        // Item0 stands for the last level: levels count from zero, so with 30 of them this reads
        // index 29. That level needs at least one pass reward for the [0] to work.
        items.SetSprite("Item0/Image", Pass.Rewards.GetPassRewards(Pass.Levels.GetMaxLevelCount() - 1)[0].GetIcon());
        items.SetSprite("Item2/Image", Pass.Rewards.GetLoopReward().GetIcon());
        foreach (var item in items)
            MiscHelper.PlayParticleSfxBack(item.Find("Image")!, ResDefine.SfxHome.EffDailychargeItem, isLoop: true);
    }

    private void ShowPrices()
    {
        this.SetText(Normal + "/BuyButton/Text", NormalPrice);
        this.SetText(High + "/BuyButton/Text", HighPrice);
    }

    /// <summary>
    /// The click is reported before the purchase starts, with the level counted from one.
    /// </summary>
    private void Buy(string price, Action buy)
    {
        Analyzer.DlgBattlePassPurchace.ClickCharge(
            Pass.GetPassID(), Pass.Levels.GetCurrentLevel() + 1, Pass.GetPoint(), Pass.GetRemainSeconds(), price);
        buy();
        UIQueueHelper.Close(this);
    }
}
