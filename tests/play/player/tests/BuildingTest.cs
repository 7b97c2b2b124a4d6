/*
 * Gives building tests on the open lawn the world's build system and balances set to an exact
 * amount.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build;

namespace Tolvan.Play.Tests;

public abstract class BuildingTest : LawnTest
{
    protected static BuildSystem Buildings => Stage.World.BuildSys;

    protected static int Gems
    {
        get => PlayerManager.GetCurrency(CurrencyType.Gem);
        set => Own(CurrencyType.Gem, value);
    }

    /// <summary>
    /// Spends all there is before adding, so 5 ends as 5 whatever was held.
    /// </summary>
    protected static void Own(CurrencyType currency, int amount)
    {
        PlayerManager.CostCurrency(currency, PlayerManager.GetCurrency(currency));
        PlayerManager.AddCurrency(CurrencySourceType.Element, currency, amount);
    }
}
