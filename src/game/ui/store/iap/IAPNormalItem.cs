/*
 * Adds to the base card a gem pack's value tag and the number of offers left, which is hidden once
 * Record.Balance is no longer above zero.
 */
using OrvoGame.Config.IAP;

namespace OrvoGame.UI.IAP;

internal sealed class IAPNormalItem(SceneObject card, ChargeRewardCfgLine row, CurrencyItem gems)
    : IAPBagItem(card, row, gems)
{
    public override void RefreshItem()
    {
        base.RefreshItem();
        SetActive("Bg/RemainText", Record.Balance > 0);
        GetTransform().SetText("Bg/RemainText", Lang.Get(TextId.GemOffersLeft, Record.Balance));
        ShowWords("Bg/Tag", "Value", Row.Value);
    }
}
