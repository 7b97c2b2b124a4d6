/*
 * Checks the pass before spending: tickets go through the IAP system, and single levels cost gems.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Pass;

namespace OrvoGame.DataHandler;

public static class PassDataHandler
{
    private static PassSystem Pass => PlayerManager.PassSys;

    public static void BuyNormalPass() => Buy(Pass.GetChargeID());

    public static void BuyHighPass() => Buy(Pass.GetHighChargeID());

    /// <summary>One level for gems; false when nothing was paid.</summary>
    public static bool SkipTier()
    {
        if (!Pass.IsAvailable() || Pass.Levels.IsAtLastLevel())
            return false;
        // Read before LevelUp, so that analytics gets the price paid. With no level reached, level
        // is -1 and 0 is reported.
        var (price, level) = (Pass.Levels.GetLevelUpCost(), Pass.Levels.GetCurrentLevel());
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, price))
            return false;
        Pass.LevelUp();
        Analyzer.ActGemCost.SkipBattlePassTier(price, Pass.GetPassID(), level + 1);
        return true;
    }

    private static void Buy(int chargeId)
    {
        // Any ticket blocks both purchases, the normal and the high one.
        if (Pass.IsAvailable() && !Pass.HasTicket())
            PlayerManager.IAPSys.BuyProduct(chargeId);
    }
}
