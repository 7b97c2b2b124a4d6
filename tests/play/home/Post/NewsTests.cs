/*
 * Checks when the game asks for a rating and when it invites the player to its social page.
 * IsAsked feeds in play time and rebuilds the camp, while Restart(Day) moves on to the next day.
 * The level index is set first in each test, before any play time is counted.
 */
using OrvoGame.Home;
using OrvoGame.Level;

namespace Tolvan.Play.Tests.Post;

public sealed class NewsTests : PlayTest
{
    private const int Day = 86400;
    private const string Dot = "NavigationUI/Folder/Content/Setting/RedDot";

    [Fact]
    public void ARatingIsAskedForOnThreeDaysAfterEightMinutesOfPlay()
    {
        using var addresses = new Addresses(social: "");
        LevelManager.Info.LatestLevelIndex = 8;
        // 470 seconds fall ten short of eight minutes, so no question may come yet.
        Assert.False(IsAsked(after: 470));
        List<int> days = [];

        for (var day = 0; day < 8; day++)
        {
            // Asking again after the refusal would add the same day twice, so the expected list
            // also proves that one day brings one question at most.
            while (IsAsked(after: 480))
            {
                days.Add(day);
                Player.Tap("RatePreUI/Dialog/NoButton");
                Player.Wait(0.5f);
            }
            Player.Restart(Day);
        }

        Assert.Equal([0, 2, 6], days);
    }

    [Fact]
    public void WhoHasRatedIsLeftInPeace()
    {
        using var addresses = new Addresses(social: "");
        LevelManager.Info.LatestLevelIndex = 8;
        Assert.True(IsAsked(after: 480));
        Player.Tap("RatePreUI/Dialog/YesButton");
        Player.Tap("RateCheckUI/Dialog/YesButton");
        Player.Wait(0.5f);
        Assert.Equal(Addresses.Store, Assert.Single(Player.Device.Opened).AbsoluteUri);

        // Two days on is when the question would return after a refusal, as the days 0, 2 and 6
        // above show.
        Player.Restart(Day);
        Player.Restart(Day);

        Assert.False(IsAsked(after: 480));
    }

    [Fact]
    public void TheInvitationNeedsAnAddressAndASecondDayAndComesOnce()
    {
        LevelManager.Info.LatestLevelIndex = 8;
        // The first day has an address and the second day at first has none, so each condition is
        // seen to fail alone.
        using (new Addresses())
            Player.Restart();
        Assert.False(Widgets.IsShown("FaceBookUI"));
        Player.Restart(Day);
        Assert.False(IsAsked(after: 480) || Widgets.IsShown("FaceBookUI") || Widgets.IsShown(Dot));

        using var addresses = new Addresses();
        Player.Restart();
        Player.Tap("FaceBookUI/Dialog/CloseButton");
        Player.Restart();

        Assert.False(Widgets.IsShown("FaceBookUI"));
        // The invitation doesn't open again, but the dot on the settings entry remains.
        Assert.True(Widgets.IsShown(Dot));
    }

    /// <summary>
    /// The seconds are handed straight to TickSec instead of being waited out. The rebuild and the
    /// step then give the question its chance to appear.
    /// </summary>
    private bool IsAsked(int after)
    {
        HomeManager.NewsSys.TickSec(after);
        Stage.Rebuild(static _ => { });
        Player.Step();
        return Widgets.IsShown("RatePreUI");
    }
}
