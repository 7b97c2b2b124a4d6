/*
 * Follows a player from the win of the last level into the camp, where talk, light and a letter
 * with a gift come in a fixed order, and checks what a restart at several points brings back. Both
 * tests advance through Hear, which waits for the first line of a talk and then hears it out, so
 * its calls must keep the order 65221, 65231, 65241.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.Level;
using OrvoGame.UI;

namespace Tolvan.Play.Tests.Guide;

/// <summary>The way home after the last level, and the evening on which the great lantern is lit.</summary>
public sealed class JourneyTests : PlayTest
{
    private const string Claim = "MailDetailUI/Dialog/ClaimButton";
    private const string Lantern = "eff_great_lantern";
    private const string Night = "eff_night";

    /// <summary>
    /// Null both without a talk window and without a line in it, so a null means that nobody
    /// speaks.
    /// </summary>
    private static int? Line => UIManager.FindUI<TalkUI>()?.Line?.ID;

    private static List<MailItemInfo> Letters =>
        HomeManager.GetMailInfo().MailList.FindAll(static mail => mail.ID == "great-lantern");

    [Fact]
    public void WhoWinsTheLastLevelIsCalledHomeWhereTheLanternIsLitOnce()
    {
        Stage.Level(Player, LevelManager.LevelCount);
        Stage.WinLevel();
        Player.LeaveWonLevel(new LevelEntry(LevelManager.LevelCount - 1));
        Hear(65221);
        Player.TapThroughCurtain("NavigationUI/NavCamp");

        Hear(65231);
        Assert.True(IsSeen(Night));
        Assert.Equal(0, Host.Scene.FindActive(OrvoConfigure.CanvasNormalName)!.Get<CanvasGroup>()!.Alpha);
        Hear(65241);
        Assert.True(IsSeen(Lantern));
        Assert.True(IsSeen(Night));
        Player.WaitUntil(static () => Widgets.IsShown(Claim));
        Assert.False(Widgets.IsShown("Sender/Expiration"));
        Player.Tap(Claim);
        Player.Wait(2);
        Assert.Contains(
            Stage.World.GetLootOrbLayer().GetLootOrbList(), static orb => orb.Info.Holds(Configure.Home.FAREWELL_GIFT));
        Player.TapThroughCurtain("NavigationUI/NavLevel");
        Assert.False(IsSeen(Lantern) || IsSeen(Night));
        Player.TapThroughCurtain("NavigationUI/NavCamp");

        Player.Restart();
        // Gives a repeated talk time to begin; checked at once, the null line would prove little.
        Player.Wait(6);
        Assert.Null(Line);
        Assert.True(IsSeen(Lantern));
        Assert.False(IsSeen(Night));
        Assert.Single(Letters);
        Player.Tap("NavigationUI/NavLevel");
    }

    [Fact]
    public void AQuitInTheMiddleLosesNothingOfTheEvening()
    {
        // Writes the win into the record and rebuilds, so the evening starts without the level
        // being played.
        Stage.Record(LevelManager.LevelCount).PassCount = 1;
        Stage.Rebuild(static _ => { });
        Hear(65231);
        Player.Wait(2);
        Assert.False(IsSeen(Lantern));

        Stage.Rebuild(static _ => { });
        Hear(65231);
        Player.Restart();
        Hear(65231);
        Player.WaitUntil(static () => Line == 65241, 20);

        Player.Restart();
        Assert.True(IsSeen(Lantern));
        Assert.Empty(Letters);
        Hear(65241);
        Player.WaitUntil(static () => Widgets.IsShown(Claim));

        Player.Restart();
        Player.Wait(6);
        Assert.Null(Line);
        // The claim button was never tapped, so the one letter must still be uncollected.
        Assert.False(Assert.Single(Letters).IsCollect);
    }

    private static bool IsSeen(string effect) => Host.Scene.FindActive(effect) is not null;

    private void Hear(int firstLine)
    {
        Player.WaitUntil(() => Line == firstLine, 20);
        Stage.HearOut(Player);
    }
}
