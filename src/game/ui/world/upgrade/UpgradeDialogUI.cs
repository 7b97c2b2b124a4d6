/*
 * Holds what the upgrade dialogs share: the item that is to grow, its reward line, the close
 * button and the step that pays and starts. OnOpen takes the item from the first parameter, so a
 * derived dialog calls the base before it touches Item. Its buttons then lead to Upgrade.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World.Build.Item;

namespace OrvoGame.UI.World;

/// <summary>What both offers of an upgrade have: the reward, and the way from a button to the building.</summary>
public abstract class UpgradeDialogUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const string Reward = "Dialog/Bottom/Reward";

    protected BuildUpgradeItem Item { get; private set; } = null!;

    public override void OnBack()
    {
        Analyzer.DlgElementUpdate.ClickClose(Item.ElementID);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        Item = (BuildUpgradeItem)paramsList[0]!;
        var row = Item.Row;
        SetActive(Reward, row.RewardCount > 0);
        this.SetText(Reward + "/InfoText", RewardCell.FormatCount(row.RewardCount));
        this.ShowThing(Reward + "/IconImage", row.RewardID);
        this.AddButton("Dialog/CloseButton", OnBack);
    }

    /// <summary>
    /// The price is only checked here, and the upgrade begins after the dialog has been told to
    /// close. When the currency falls short the dialog stays open under a toast. Both outcomes are
    /// reported.
    /// </summary>
    protected void Upgrade(bool isSkip)
    {
        var (currency, amount) = Item.GetPrice(isSkip);
        var canPay = PlayerManager.CheckCurrencyEnough(currency, amount);
        if (canPay)
        {
            AudioManager.PlaySound(Configure.Audio.World.ElementUpUri);
            UIQueueHelper.Close(this);
            Item.BeginUpgrade(isSkip);
        }
        else
        {
            MiscHelper.ShowCurrencyNotEnoughToast(currency);
        }
        Analyzer.DlgElementUpdate.ClickUpdate(Item.ElementID, amount, currency, canPay);
    }
}
