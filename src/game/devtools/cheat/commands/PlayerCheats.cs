/*
 * Changes currencies, stars, dragon power and user power through the managers that hold them. The
 * rows of the panel and the X key both end here.
 */
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame;

/// <summary>Cheats on what the player owns.</summary>
internal static class PlayerCheats
{
    private static readonly CurrencyType[] Currencies = [CurrencyType.Coin, CurrencyType.Wood, CurrencyType.Gem];

    public static void OnClearCurrency()
    {
        // Spends exactly the balance of each type, so each payment is covered.
        foreach (var type in Currencies)
            PlayerManager.CostCurrency(type, PlayerManager.GetCurrency(type));
    }

    public static void OnAddAllCurrency()
    {
        // The limits come before the coins and wood, to make room for the 10000 that follow; gems
        // get no limit here.
        PlayerManager.SetCurrencyLimit(CurrencyType.Coin, 20000);
        PlayerManager.SetCurrencyLimit(CurrencyType.Wood, 20000);
        foreach (var type in Currencies)
            PlayerManager.AddCurrency(CurrencySourceType.Element, type, 10000);
    }

    public static void OnAddPiggyBankScore() => HomeManager.PiggyBankSys.AddScore(100);

    public static void OnAddStarAndDragon(int star, int dragon)
    {
        // The second argument marks these stars as coming from the cheat panel.
        HomeManager.AddStarCount(star, Configure.Key.From.hacker);
        HomeManager.AddDragonPower(dragon);
    }

    public static void OnAddKey1()
    {
        HomeManager.AddDragonPower(10);
        HomeManager.AddStarCount(10, Configure.Key.From.hacker);
    }

    public static void OnAddKey10()
    {
        // Ten rounds of 10 make 100 stars and 100 power, each round as calls of its own.
        for (var i = 0; i < 10; i++)
            OnAddKey1();
    }

    public static void OnAddPlayerPower1000() => PlayerManager.GetHomeInfo().UserPower.SetPower(1000);
}
