/*
 * Sells stars for gems: the charge comes first, and if it fails, BuyStar returns false before any
 * star is added or reported.
 */
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.DataHandler.World;

public static class WorldFogDataHandler
{
    private const int GemsPerStar = 20;

    /// <param name="value">Of the area that the stars are for.</param>
    public static bool BuyStar(int count, int value)
    {
        // Three stars cost 60 gems.
        var price = count * GemsPerStar;
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, price))
            return false;
        HomeManager.AddStarCount(count, Configure.Key.From.buy);
        Analyzer.ActGemCost.UnlockFog(price, count, value);
        return true;
    }
}
