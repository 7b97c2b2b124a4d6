/*
 * Taps eggs open and checks the workers that come out by their number, their level and their
 * variety.
 */
using OrvoGame.Config;

namespace Tolvan.Play.Tests.Elements;

public sealed class SurpriseEggTests : ElementTest
{
    [Theory]
    [InlineData(7000101, 2, 3)]
    [InlineData(7000301, 5, 5)]
    [InlineData(7000151, 6, 6)]
    public void ATapShowsWhoWasInDisguise(int egg, int lowest, int highest)
    {
        // Who comes out varies, so one egg would prove little about the range of levels. The
        // rounds add up to the eight workers counted below.
        for (var i = 0; i < 8; i++)
        {
            Stage.Put(egg, At(0, 0));
            Player.Tap(At(0, 0));
            Player.Wait(0.5f);
            Assert.Equal(0, Count(egg));
        }

        Assert.Equal(8, Stage.Workers.Count);
        Assert.All(Stage.Workers, worker => Assert.InRange(ConfigManager.Npc[worker.NpcID]!.Level, lowest, highest));
        // At least four different chains must turn up among the eight.
        Assert.True(Stage.Workers.DistinctBy(static worker => worker.ChainID).Count() > 3);
    }
}
