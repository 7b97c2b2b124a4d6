using OrvoGame.Player;

namespace OrvoGame.Tests.Player;

public sealed class EarlierTermsTests : PlayerTest
{
    [Theory]
    [InlineData('?')]
    [InlineData('x')]
    public void ADamagedRecordIsNone(char wrong)
    {
        var (terms, gems) = (new EarlierTerms(), 7);
        Assert.False(Change(1, 2));
        Assert.True(Change(2, 1));
        Assert.Equal(7, gems);
        terms.Kept[0] = terms.Kept[0][..^8] + wrong + terms.Kept[0][^7..];
        using var log = new LogLines();

        Assert.False(Change(1, 2));
        Assert.True(Change(2, 1));
        Assert.Single(log);

        bool Change(int from, int to) => terms.Change(
            "season", from, to, encoder => encoder.Write("Gems", gems), decoder => gems = decoder.Read("Gems", 0));
    }
}
