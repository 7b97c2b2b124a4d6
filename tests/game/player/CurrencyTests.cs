/*
 * Checks how currency is gained, spent, limited and stored, through PlayerManager and on a
 * CurrencyInfo directly. A new player begins with 20 coins, 20 wood and 50 gems, and the expected
 * numbers rest on that. Hear has to come before the change, since it collects events from then on.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.Tests.Player;

public sealed class CurrencyTests : PlayerTest
{
    /// <summary>
    /// Coins and wood stop at 120: 20 + 150 is cut to 120 and raises the limit event, while 20 + 99
    /// = 119 doesn't. A loss beyond the amount ends at 0, and gems stop at int.MaxValue without a
    /// limit event.
    /// </summary>
    [Theory]
    [InlineData(CurrencyType.Coin, 99, 119, false)]
    [InlineData(CurrencyType.Coin, 150, 120, true)]
    [InlineData(CurrencyType.Wood, int.MaxValue, 120, true)]
    [InlineData(CurrencyType.Wood, -500, 0, false)]
    [InlineData(CurrencyType.Gem, 2_000_000, 2_000_050, false)]
    [InlineData(CurrencyType.Gem, int.MaxValue, int.MaxValue, false)]
    public void AGainStopsAtTheLimit(CurrencyType type, int gain, int amount, bool isFull)
    {
        var origin = PlayerManager.GetCurrency(type);
        var (changes, limits) = (Hear<PlayerCurrencyChangedEvent>(), Hear<PlayerCurrencyLimitEvent>());

        PlayerManager.AddCurrency(CurrencySourceType.Orb, type, gain);

        Assert.Equal([(type, origin, amount)], changes.Select(static evt => (evt.CurType, evt.Origin, evt.Current)));
        Assert.Equal(isFull, limits.Count == 1);
        Restart();
        Assert.Equal(amount, PlayerManager.GetCurrency(type));
    }

    [Fact]
    public void TheTotalsCountWhatWasOfferedAndNeverWrap()
    {
        var info = PlayerManager.GetCurrencyInfo();
        info.AddValue(CurrencySourceType.Orb, CurrencyType.Coin, 500);
        info.AddValue(CurrencySourceType.Element, CurrencyType.Coin, int.MaxValue);
        // The cost is booked as -7 under Cost and isn't taken from Total, which stays at
        // int.MaxValue.
        info.CostValue(CurrencyType.Coin, 7);

        Assert.Equal(500, info.GetTotal(CurrencySourceType.Orb, CurrencyType.Coin));
        Assert.Equal(int.MaxValue, info.GetTotal(CurrencySourceType.Total, CurrencyType.Coin));
        Assert.Equal(-7, info.GetTotal(CurrencySourceType.Cost, CurrencyType.Coin));
    }

    /// <summary>
    /// A price of 0 counts as paid and still sends one change event; a negative price is refused
    /// like one that is too high.
    /// </summary>
    [Theory]
    [InlineData(50, true, 0)]
    [InlineData(0, true, 50)]
    [InlineData(51, false, 50)]
    [InlineData(-1, false, 50)]
    public void APriceIsPaidWholeOrNotAtAll(int price, bool isPaid, int left)
    {
        var changes = Hear<PlayerCurrencyChangedEvent>();

        Assert.Equal(isPaid, PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, price));
        Assert.Equal(isPaid, PlayerManager.CostCurrency(CurrencyType.Gem, price));

        Assert.Equal(left, PlayerManager.GetCurrency(CurrencyType.Gem));
        Assert.Equal(isPaid, changes.Count == 1);
    }

    [Fact]
    public void ALoweredLimitTakesNothingAway()
    {
        PlayerManager.SetCurrencyLimit(CurrencyType.Wood, -5);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 1);

        Assert.Equal(0, PlayerManager.GetCurrencyLimit(CurrencyType.Wood));
        Assert.Equal(0, PlayerManager.GetCurrencyCapacity(CurrencyType.Wood));
        Assert.Equal(20, PlayerManager.GetCurrency(CurrencyType.Wood));
    }

    /// <summary>
    /// With all three old keys the second currency takes 90 from _values; without _totalValues it
    /// keeps the 30 from Values_. The first stays at 70 either way, and the third, for which
    /// Values_ has no entry, at the starting 50.
    /// </summary>
    [Theory]
    [InlineData(true, 90)]
    [InlineData(false, 30)]
    public void TheOldKeysCountOnlyWhenAllAreThere(bool hasTotals, int coins)
    {
        var info = Stored<CurrencyInfo>(encoder =>
        {
            encoder.WriteArray("Values_", [70, 30]);
            encoder.WriteArray("_values", [10, 90, 0, 1]);
            encoder.WriteArray("_limits", [1, 1, 1]);
            encoder.WriteArray2("_totalValues", hasTotals ? new int[12, 4] : null);
        });

        Assert.Equal([70, coins, 50], Enum.GetValues<CurrencyType>().Select(info.GetValue));
    }
}
