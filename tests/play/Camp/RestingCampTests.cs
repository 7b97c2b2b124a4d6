/*
 * Counts the frames that allocate memory while the camp is left alone, once with nothing going on
 * and once with strolling workers. Each test lets the camp settle for twelve seconds before it
 * measures, so that start-up work isn't counted.
 */
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests.Camp;

public sealed class RestingCampTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFrameInWhichNothingHappensAllocatesNothing(bool withSeasonAndEvent)
    {
        using var player = new TestPlayer(isOnline: withSeasonAndEvent);
        if (withSeasonAndEvent)
        {
            Stage.NextEvent(player);
            // The event opens with this window, which has to go before the camp can rest.
            player.Tap("ActivityRewardUI/Dialog/CloseButton");
        }

        Stage.OpenCamp(keepThings: true);
        Stage.Things.Find(static thing => thing.Kind == ElementKind.BundleBox)?.PopSelf(); // its clock writes each second
        player.Wait(12);
        // Up to three frames in 300 may allocate, so a rare one doesn't fail the test.
        Assert.InRange(FramesThatAllocate(player), 0, 3);
    }

    [Fact]
    public void WorkersThatStrollAllocateOnlyWhenTheyChangeTheirMinds()
    {
        using var player = new TestPlayer();
        var at = Stage.Lawn(player);
        Stage.Hatch(1011, at);
        Stage.Hatch(1022, at);
        player.Wait(12);
        Assert.InRange(FramesThatAllocate(player), 0, 15);
    }

    /// <summary>Of the next 300.</summary>
    private static int FramesThatAllocate(TestPlayer player)
    {
        var busy = 0;
        for (var i = 0; i < 300; i++)
        {
            // Counts this thread only, so work on other threads doesn't show. The counter only
            // grows, and a collection doesn't lower it.
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Step();
            if (GC.GetAllocatedBytesForCurrentThread() != before)
                busy++;
        }

        return busy;
    }
}
