/*
 * Starts a beginner's game from a gift link and checks that the reward window waits until the talk
 * has gone.
 */
using OrvoGame.Home;

namespace Tolvan.Play.Tests.Guide;

public sealed class GiftLinkTests() : PlayTest(new TestPlayer(isBeginner: true, isOnline: true, starts: false))
{
    [Fact]
    public void OnTheFirstStartTheGiftIsToldOfWhenTheLessonLeavesTheScreenFree()
    {
        // The link must be set before Start, which is why the player is built with starts: false.
        Player.Link = new LaunchLink("tolvan://open/link?link_id=welcome");
        Player.Start();
        Player.WaitUntil(static () => Widgets.IsShown("TalkUI/Dialog")
            && HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.Count > 0);
        Player.Wait(1);
        Assert.False(Widgets.IsShown("RewardConfirmUI"));

        new Pupil(Player).PlayUntil(static () => Widgets.IsShown("RewardConfirmUI"), minutes: 5);
        Assert.False(Widgets.IsShown("TalkUI/Dialog"));
    }
}
