namespace Tolvan.Play.Tests.Guide;

/// <summary>Whatever a newcomer does besides, the tutorial goes on to its end. <c>bench pupils</c> has hundreds.</summary>
public sealed class DistractedPupilTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(6)]
    [InlineData(92)]
    public void TheTutorialNeverStandsStill(int seed)
    {
        using var player = new TestPlayer(isBeginner: true, isOnline: true, seed: seed);
        new DistractedPupil(player, seed).Learn();
    }
}
