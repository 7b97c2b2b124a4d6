/*
 * Checks how talents change what the player gains. The Count talents used here are added, while
 * the Percent ones are factors in ten-thousandths, so 11000 multiplies by 1.1. The tests apply and
 * restore talents through TalentHelper and read the effect back from its calculations; Gain does
 * so on a base of 100, which makes its results read as percentages.
 */
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;

namespace OrvoGame.Tests.Player;

public sealed class TalentTests : PlayerTest
{
    [Fact]
    public void CountsAddAndFactorsMultiplyUntilTheyAreTakenBack()
    {
        TalentHelper.ApplyTalent(TalentType.CoinGetPercent, 11000);
        TalentHelper.ApplyTalent(TalentType.CoinGetPercent, 11000);
        TalentHelper.ApplyTalent(TalentType.NpcEnduranceMaxValueCount, 5);
        // The results must outlast a restart: 100 x 1.1 x 1.1 = 121 and 10 + 5 = 15.
        Restart();

        Assert.Equal([100, 121, 100], Enum.GetValues<CurrencyType>().Select(Gain));
        Assert.Equal(15, TalentHelper.CalculateNpcEnduranceLimit(10));

        // Listening starts after the talents were applied, so the count covers just the two
        // restores.
        var changes = Hear<TalentStateChangedEvent>();
        TalentHelper.RestoreTalent(TalentType.CoinGetPercent, 11000);
        TalentHelper.RestoreTalent(TalentType.NpcEnduranceMaxValueCount, 5);

        Assert.Equal((110, 10), (Gain(CurrencyType.Coin), TalentHelper.CalculateNpcEnduranceLimit(10)));
        Assert.Equal(2, changes.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-11000)]
    public void AFactorBelowOneIsIgnored(int factor)
    {
        // A factor of zero would wipe out the product, and no division could bring it back.
        TalentHelper.ApplyTalent(TalentType.CoinGetPercent, factor);
        TalentHelper.RestoreTalent(TalentType.WoodGetPercent, factor);

        Assert.Equal([100, 100, 100], Enum.GetValues<CurrencyType>().Select(Gain));
    }

    [Theory]
    [InlineData(TalentType.UserPowerMaxValueCount, 5, "+5")]
    [InlineData(TalentType.NpcAttackPercent, 12000, "x120.0%")]
    [InlineData(TalentType.NpcAttackPercent, 500, "x05.0%")]
    public void ARewardReadsAsItWorks(TalentType type, int value, string text) =>
        Assert.Equal(text, TalentHelper.GetTalentValueString(type, value));

    private static int Gain(CurrencyType type) => TalentHelper.CalculateCurrency(type, 100);
}
