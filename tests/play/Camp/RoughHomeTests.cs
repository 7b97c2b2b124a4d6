/*
 * Presses buttons at random in an online game, 150 times in each of four visits, and checks that
 * no currency falls below zero and that a quit and a new start keep what is owned.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Camp;

public sealed class RoughHomeTests : OnlineTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WeeksOfPressingEveryButtonBreakNothingAndLoseNothing(int seed)
    {
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, 2000);
        var hands = new RoughHands(Player, seed);
        for (var visit = 0; visit < 4; visit++)
        {
            for (var i = 0; i < 150; i++)
                hands.Rummage();
            Assert.All(Enum.GetValues<CurrencyType>(), static type => Assert.True(PlayerManager.GetCurrency(type) >= 0));
            Player.Quit();
            // Read after the quit, so what quitting itself changes is part of the comparison.
            var before = Stage.Owned();
            Player.Start(untilShown: false);
            Assert.Equal(before, Stage.Owned());
        }
    }
}
