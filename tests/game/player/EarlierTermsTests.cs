/*
 * Checks that the state of a term is kept when the term changes and comes back on return. Change
 * stores _gems under the old term and returns true when it has read a kept value for the new one.
 */
using OrvoGame.Player;

namespace OrvoGame.Tests.Player;

public sealed class EarlierTermsTests : PlayerTest
{
    private readonly EarlierTerms _terms = new();
    private int _gems = 7;

    [Theory]
    [InlineData('?')]
    [InlineData('x')]
    public void ADamagedRecordIsNone(char wrong)
    {
        Assert.False(Change(1, 2));
        Assert.True(Change(2, 1));
        Assert.Equal(7, _gems);
        // Replaces one character, so the length stays. The record hit is that of term 2, as term 1
        // still comes back below.
        _terms.Kept[0] = _terms.Kept[0][..^8] + wrong + _terms.Kept[0][^7..];
        using var log = new LogLines();

        Assert.False(Change(1, 2));
        Assert.True(Change(2, 1));
        Assert.Single(log);
    }

    /// <summary>The terms that it names lie years ahead, so they stay among the kept ones.</summary>
    [Fact]
    public void AClockThatIsWrongAgainAndAgainCostsNoRunningTerm()
    {
        for (var wrong = 100; wrong < 110; wrong++)
        {
            Assert.False(Change(1, wrong));
            // Zero makes sure that the 7 comes from the kept record of term 1.
            _gems = 0;
            Assert.True(Change(wrong, 1));
            Assert.Equal(7, _gems);
        }
    }

    private bool Change(int from, int to) => _terms.Change(
        "season", from, to, encoder => encoder.Write("Gems", _gems), decoder => _gems = decoder.Read("Gems", 0));
}
