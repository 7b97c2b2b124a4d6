/*
 * Turns the number in the element's row into currency of the type given at construction. A tap and
 * TakeMoney share Collect but differ in what they demand: the tap needs some room in the stores,
 * TakeMoney needs room for everything.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.World.Element;

/// <summary>A tap collects coins, wood or gems; what the stores can't hold becomes a pile.</summary>
public sealed class ElementCurrencyHandler(ElementMainEntity master, CurrencyType curType) : ElementBaseHandler(master)
{
    public override void OnClick() => DeliverOrConfirm(Deliver);

    public override bool TakeMoney()
    {
        // Compares the amount after talents with the room left, since the raw number in the row
        // may differ from what would be added.
        if (!TryGetValue(out var amount)
            || TalentHelper.CalculateCurrency(curType, amount) > PlayerManager.GetCurrencyCapacity(curType))
            return false;
        Collect(amount);
        return true;
    }

    internal static void ReportCollect(CurrencyType type, int amount, int elementID)
    {
        if (type == CurrencyType.Wood)
            Analyzer.ActWoodGet.Collect(amount, elementID);
        else if (type == CurrencyType.Coin)
            Analyzer.ActCoinGet.Collect(amount, elementID);
        else
            Analyzer.ActGemGet.Collect(amount, elementID);
    }

    private void Deliver()
    {
        if (!TryGetValue(out var amount))
            return;
        // Any room will do: with room for 10, an amount of 50 still goes to Collect whole.
        if (PlayerManager.GetCurrencyCapacity(curType) <= 0)
        {
            MiscHelper.ShowCurrentLimitToast(curType, ElementFeedback.Above(Master));
            return;
        }
        Collect(amount);
    }

    private void Collect(int amount)
    {
        // Removed first, so that its tile is free when the world adds the money there. The flight
        // shows the row's amount, but the report gets what was really added.
        Master.PopSelf();
        var added = World.AddCurrencyFromWorld(Tile, CurrencySourceType.Element, curType, amount);
        EventManager.SendGuarded(new UseElementEvent(Master));
        CurrencyHelper.PlayFlyAnimation(curType, amount, Master.Position);
        ReportCollect(curType, added, Master.ElementID);
    }
}
