/*
 * Sends the automated Errands through the camp twice, once during an event and once after it, and
 * checks that each due deed was done at least once without interruptions.
 */
using OrvoGame.Helper;
using OrvoGame.Home;

namespace Tolvan.Play.Tests.Dailies;

public sealed class ErrandTests : OnlineTest
{
    private const int Day = 86400;

    [Fact]
    public void AVisitDuringAnEventAndOneAfterItCollectWhatIsDue()
    {
        var errands = new Errands(Player);
        var activity = Stage.NextActivity(Player);
        errands.Run();
        // A day past the event's end is also a new sign-in day, hence the two claimed days below.
        Player.Restart(activity.GetEndDeltaTime() + Day);
        errands.Run();

        Deed[] due =
        [
            Deed.SignIn, Deed.RaftChest, Deed.Mail, Deed.DailyTask, Deed.DayChest, Deed.AlmanacFind, Deed.PassTask,
            Deed.PassTier, Deed.NewLevel, Deed.LevelChestBegun, Deed.StarChest, Deed.IslandStay, Deed.Board,
            Deed.EventPurchase, Deed.RankReward,
        ];
        Assert.DoesNotContain(due, deed => errands.Done[deed] == 0);
        Assert.Empty(errands.Done.Interruptions);
        Assert.Equal(2, HomeManager.DailySys.GetDailyRewardClaimDayCount());
        Assert.True(WorldHelper.IsCampWorld() && !Sight.HasWindow, Sight.Describe());
    }
}
