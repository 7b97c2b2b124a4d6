using OrvoGame.Player;

namespace Tolvan.Play.Tests.Guide;

public sealed class RestingGuideTests() : PlayTest(new TestPlayer(isBeginner: true))
{
    [Theory]
    [InlineData(12)]
    [InlineData(112)]
    public void AHandOrAMaskThatWaitsMakesNoGarbage(int step)
    {
        new Pupil(Player).PlayUntil(() => PlayerManager.GetGuideData().CurrentGuideID == step);
        Player.Wait(7); // by then the day's reports have gone out

        var littering = Enumerable.Range(0, 120).Count(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Player.Step();
            return GC.GetAllocatedBytesForCurrentThread() > before;
        });

        // What the game does once a second may.
        Assert.InRange(littering, 0, 12);
    }
}
