/*
 * Pays out a pile whose remaining amount lives in its Info, so that it can be emptied over several
 * taps. A tap may take a part, while TakeMoney takes everything or nothing; both end in Collect.
 */
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.World.Element;

/// <summary>A tap takes as much of the pile as the stores hold.</summary>
public sealed class ElementPileHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick()
    {
        if (Master is not ElementPileEntity pile)
            return;
        var room = PlayerManager.GetCurrencyCapacity(pile.CurType);
        if (room <= 0)
        {
            MiscHelper.ShowCurrentLimitToast(pile.CurType, ElementFeedback.Above(pile));
            return;
        }
        // With room for 30 and 100 in the pile, 30 are taken and 70 remain.
        Collect(pile, Math.Min(room, pile.Info.ClickRemain));
    }

    public override bool TakeMoney()
    {
        if (Master is not ElementPileEntity pile
            || pile.Info.ClickRemain > PlayerManager.GetCurrencyCapacity(pile.CurType))
            return false;
        Collect(pile, pile.Info.ClickRemain);
        return true;
    }

    private static void Collect(ElementPileEntity pile, int amount)
    {
        // The amount must not exceed what remains, which both callers see to. A pile taken whole
        // is removed instead of being left at zero.
        if (amount < pile.Info.ClickRemain)
            pile.SetRemainValue(pile.Info.ClickRemain - amount);
        else
            pile.PopSelf();
        PlayerManager.AddCurrency(CurrencySourceType.ElementPile, pile.CurType, amount);
        CurrencyHelper.PlayFlyAnimation(pile.CurType, amount, pile.Position);
        ElementCurrencyHandler.ReportCollect(pile.CurType, amount, pile.ElementID);
    }
}
