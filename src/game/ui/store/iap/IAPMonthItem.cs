using OrvoGame.Config.IAP;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player.IAP;

namespace OrvoGame.UI.IAP;

/// <summary>Sells a month card, and while that runs hands out its gems of the day.</summary>
internal sealed class IAPMonthItem : IAPBagItem
{
    public IAPMonthItem(SceneObject card, ChargeRewardCfgLine row, CurrencyItem gems)
        : base(card, row, gems)
    {
        card.SetText("Bg/Time/Gem/Count", MiscHelper.FormatNumber(row.RewardGem));
        FindChild("Button/ClaimButton").AddButton(OnClaimClick);
    }

    private IAPMonthItemInfo Card => (IAPMonthItemInfo)Record;

    public override void RefreshItem()
    {
        base.RefreshItem();
        Show(Card.IsBuy());
    }

    private void Show(bool hasBought)
    {
        SetActive("Reward", !hasBought);
        SetActive("Button/BuyButton", !hasBought);
        SetActive("Button/ClaimButton", Card.CanClaim());
        SetActive("Button/ClaimedButton", hasBought && !Card.CanClaim());
        SetActive("Bg/Time", hasBought);
        GetTransform().SetText("Bg/Time/Count", $"{(Card.IsBuy() ? Card.GetLeftClaimCount() : 0)}");
    }

    private void OnClaimClick()
    {
        if (GemStoreDataHandler.ClaimMonthCard(Row))
        {
            Analyzer.DlgCharge.ClickItem(Row.ID, "claim");
            PlayGemFlyAni("Bg/Time/Gem/Icon");
        }
        // Also after the last claim: a second tap mustn't land on the price.
        Show(hasBought: true);
    }
}
