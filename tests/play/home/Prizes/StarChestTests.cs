/*
 * Checks the star chest badge on the map and the dialog behind it. Stars won in a level fly to the
 * badge one by one, so the shown count trails the real one; the tests watch the text of Count with
 * short time limits. WinAndLeave brings the player back to the map while the stars are still on
 * their way. The later tests write level records directly to decide which levels the dialog
 * proposes.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;

namespace Tolvan.Play.Tests.Prizes;

/// <summary>The first chest takes 5 stars, the second 8.</summary>
public sealed class StarChestTests : PrizeTest
{
    private const string Badge = "StarChestEntranceUI/Content";

    private static StarChestSystem StarChest => PlayerManager.StarChestSys;

    /// <summary>
    /// Reads as stars landed over stars needed, such as "3/5".
    /// </summary>
    private static string Count => Widgets.Text(Badge + "/Progress/Text");

    [Fact]
    public void StarsCountAsTheyLandAndTheRestStaysForTheNextChest()
    {
        StarChest.AddStar(3);
        WinAndLeave(1, 2, 3);
        // Three stars are there and three more are flying. The count rises as they land, and the
        // claim button appears when five are reached. Six minus five leaves one, hence "1/8" for
        // the next chest.
        Assert.Equal("3/5", Count);
        Player.WaitUntil(static () => Count == "4/5", 1.3f);
        Player.WaitUntil(static () => Widgets.IsShown(Badge + "/ClaimButton"), 0.4f);

        Press(Badge);
        Player.Wait(1);

        Assert.Equal("1/8", Count);
        Player.Restart();
        Assert.Equal("1/8", Count);
        Assert.Single(SentHome, Hamper);
    }

    [Fact]
    public void ADoubleClickTakesOneChestAndOpensNothing()
    {
        // 13 stars pay for both chests, 5 and 8, so a second click that counted would send another
        // one home.
        StarChest.AddStar(13);
        var foot = Hands.PlaceOf(Widgets.Get(Badge)) - new Vector2(0, 80);

        Player.Tap(foot);
        Player.Wait(0.2f);
        Player.Tap(foot);
        Player.Wait(0.6f);

        Assert.Single(SentHome, Hamper);
        Assert.False(Widgets.IsShown("StarChestUI"));
    }

    [Fact]
    public void NobodySpeaksWhileStarsFly()
    {
        WinAndLeave(1, 2, 3);
        MiscHelper.DisplayTalk(20101);
        // The talk is asked for while stars fly, and its first line may appear only when the third
        // has landed.
        Player.WaitUntil(static () => UIManager.FindUI<TalkUI>()?.Line is not null, 3);
        Assert.Equal("3/5", Count);
    }

    [Fact]
    public void StarsInTheAirAreCountedOnceThroughAClaimAndATripHome()
    {
        StarChest.AddStar(4);
        WinAndLeave(1, 2, 3);

        // Claimed at once, with stars still in the air: 4 and 3 make 7, and 5 of them go, so 2
        // must remain. The trip to the camp and back must not add the flying stars again.
        Player.Tap(Badge);
        Player.WaitUntil(static () => SentHome.Count > 0, 0.5f);
        Assert.True(Widgets.IsShown("ChestFlyItem"));
        Player.Wait(0.7f);
        Assert.Equal("2/8", Count);
        Press("NavigationUI/NavCamp");
        Press("NavigationUI/NavLevel");

        Assert.Equal("2/8", Count);
    }

    [Fact]
    public void TheThirdWinBringsAGiftAndTheStarsWaitForItsNotice()
    {
        // Two earlier passes make this win the third, which brings the gift.
        Stage.Record(4).PassCount = 2;
        WinAndLeave(2);
        // Elsewhere the first star lands within 1.3 seconds, so "0/5" after 3 shows that the stars
        // are held back until the notice is closed.
        Player.Wait(3);
        Assert.Equal("0/5", Count);
        Assert.Single(SentHome, Punnet);

        Back();
        Player.Wait(1);

        Assert.Equal("1/5", Count);
    }

    [Theory]
    [InlineData("Pre", "ChallengeDetailUI", false)]
    [InlineData("Next", "LevelDetailUI", false)]
    [InlineData("Next", "LevelDetailUI", true)]
    public void ACardLeadsToItsLevelAndTellsItsPrice(string card, string dialog, bool isFree)
    {
        var isChallenge = card == "Pre";
        Stage.LevelMap(Player, isChallenge ? 8 : 5);
        // Levels before the wanted one get their three stars, one bit for each, so that the dialog
        // does not propose them.
        for (var id = 4; id <= (isChallenge ? 7 : 4); id++)
            Stage.Record(id).MissionHistory = 0b111;
        Stage.Record(8).PassCount = 1;
        if (isFree)
            Stage.Record(6).GiveFreeStart();
        var button = $"StarChestUI/Dialog/Content/Navigation/{card}/Normal/Button";

        Press(Badge);
        var cost = Widgets.Text(button + "/Text");
        Assert.Equal(!isFree, Widgets.IsShown(button + "/Image"));
        Press(button);

        // The price on the card must match the one in the level's own dialog, which stands in
        // another text when the start is free.
        var start = $"{dialog}/Dialog/Content/StartButton/";
        Assert.Equal(cost, Widgets.Text(start + (isFree ? "StartText" : "Power/Text")));
    }

    [Fact]
    public void TheNewestLevelIsProposedOnce()
    {
        Stage.LevelMap(Player, 3);
        Press(Badge);
        // With a single level to propose, only the Next card is used and the same level is not
        // offered twice.
        Assert.False(Widgets.IsShown("StarChestUI/Dialog/Content/Navigation/Pre"));
        Assert.True(Widgets.IsShown("StarChestUI/Dialog/Content/Navigation/Next/Normal"));
    }

    [Fact]
    public void OnlyLevelsWithStarsLeftAreProposed()
    {
        var count = LevelManager.LevelCount;
        Stage.LevelMap(Player, count);
        var last = Enumerable.Range(1, count)
            .Last(static id => LevelManager.GetLevelType(id) == LevelManager.LevelType.Common);
        for (var id = 4; id <= count; id++)
            if (LevelManager.GetLevelType(id) == LevelManager.LevelType.Common)
                Stage.Record(id).MissionHistory = (byte)(id == last ? 0b011 : 0b111);
            else
                Stage.Record(id).PassCount = 3;
        // The result counts from 0 while level ids count from 1.
        Assert.Equal(last - 1, StarChest.FindNotFullStarLevel());

        Press(Badge);
        Assert.True(Widgets.IsShown("StarChestUI/Dialog/Content/Navigation/Pre"));
        Assert.True(Widgets.IsShown("StarChestUI/Dialog/Content/Navigation/Next/Empty"));
        Assert.False(Widgets.IsShown("StarChestUI/Dialog/Content/Navigation/Next/Des"));
        Back();
        // With the last star gained there is nothing to propose, and the badge leads to a message
        // instead.
        Stage.Record(last).MissionHistory = 0b111;
        Press(Badge);

        Assert.True(Widgets.IsShown("MessageBoxUI"));
    }

    /// <summary>
    /// Plain taps are used instead of Press, whose waits could let stars land before the test
    /// looks.
    /// </summary>
    private void WinAndLeave(params int[] stars)
    {
        Win(4, stars);
        Player.Tap("LevelVictoryUI/Dialog/ConfirmButton");
        Player.Tap("LevelRewardUI/ConfirmButton");
        Player.WaitUntil(static () => Widgets.IsShown(Badge));
    }
}
