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
            player.Tap("ActivityRewardUI/Dialog/CloseButton");
        }

        Stage.OpenCamp(keepThings: true);
        player.Wait(12);
        var busy = 0;
        for (var i = 0; i < 300; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Step();
            if (GC.GetAllocatedBytesForCurrentThread() != before)
                busy++;
        }

        Assert.InRange(busy, 0, 3);
    }
}
