using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.World.Build.Item;

namespace OrvoGame.UI.World;

/// <summary>What both offers of an upgrade have: the reward, and the way from a button to the building.</summary>
public abstract class UpgradeDialogUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const string RewardIcon = "Dialog/Bottom/Reward/IconImage";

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
        SetActive("Dialog/Bottom/Reward", row.RewardCount > 0);
        this.SetText("Dialog/Bottom/Reward/InfoText", $"{Configure.Home.Multiply}{row.RewardCount}");
        ReplaceSprite(RewardIcon, false, WorldHelper.GetElementOrNpcIconUri(row.RewardID));
        ElementDetailHelper.AddClickEvent(FindChild(RewardIcon), row.RewardID);
        this.AddButton("Dialog/CloseButton", OnBack);
    }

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
