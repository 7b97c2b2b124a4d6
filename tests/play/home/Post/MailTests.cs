/*
 * Exercises the mailbox through its windows and through the calls behind them. Put writes letters
 * straight into the saved list, Open taps through the windows, and InCamp counts the gifts that
 * arrived in loot orbs. Letters are put in before the mailbox is opened or the player restarts,
 * and the clock is then moved to let them run out. A gift must be paid once, whichever way it is
 * claimed.
 */
using OrvoGame;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Mail;

namespace Tolvan.Play.Tests.Post;

/// <summary>Without a server: what is in the box came in an earlier run.</summary>
public sealed class MailTests : PlayTest
{
    private const string Entry = "NavigationUI/Folder/Content/Mail";
    private const string List = "MailUI/Dialog/MailItemContent";
    private const string Row = List + "/Viewport/Content/MailItem_";
    private const int Gem = 1910101;
    private const int Coins = 1900201;
    private const int Day = 86400;

    private static MailSystem Mails => HomeManager.MailSys;

    [Fact]
    public void SavedMailOutlastsARunWithoutLoginAndPaysOnce()
    {
        Put("gift", 100, [Gem, Coins]);
        Player.Restart();
        Assert.Equal("1", Widgets.Text(Entry + "/RedDot/NumText"));
        Open(Entry);
        Player.Restart();

        Open(Entry);
        Open(Row + 0);
        Open("MailDetailUI/Dialog/ClaimButton");
        // The button has already paid the gift. Claiming it by id, and claiming everything after a
        // restart, must add nothing to the two of each kind.
        MailDataHandler.ClaimMailRewards("gift");
        Player.Restart();
        MailDataHandler.ClaimAllMailRewards();

        Assert.Equal((2, 2), (InCamp(Gem), InCamp(Coins)));
        // The two orbs must lie at different positions, so neither covers the other.
        Assert.Equal(
            2, HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.DistinctBy(static orb => orb.Position).Count());
        Assert.False(Widgets.IsShown(Entry + "/RedDot"));
    }

    [Fact]
    public void UnreadComesFirstAndOnlyWhatIsDealtWithIsDeleted()
    {
        Put("old gift", 900, [Gem]);
        Put("news", 10, []);
        Put("new gift", 500, [Gem]);
        Open(Entry);
        Assert.Equal(["news", "new gift", "old gift"], Titles(3));

        // Once the news is read it sinks below the unread letters, so row 0 is then the new gift.
        // That one is closed without claiming, which leaves the old gift as the only unread
        // letter.
        Open(Row + 0);
        Open("MailDetailUI/Dialog/OKButton");
        Open(Row + 0);
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal(["old gift", "news", "new gift"], Titles(3));
        // The news is dealt with and masked. The new gift has been read but still holds its
        // reward, so it keeps its dot.
        Assert.True(Widgets.IsShown(Row + "1/Mask") && Widgets.IsShown(Row + "2/RedDot"));

        Open("MailUI/Dialog/DeleteButton");
        // The first button declines and all three letters stay. The second one deletes, but takes
        // only the news because the other two hold unclaimed gifts.
        Open("MessageBoxUI/Dialog/Button/Button1");
        Assert.Equal(3, Mails.GetAllMail().Count);
        Open("MailUI/Dialog/DeleteButton");
        Open("MessageBoxUI/Dialog/Button/Button2");
        Assert.Equal(["old gift", "new gift"], Titles(2));

        Open("MailUI/Dialog/ClaimButton");
        Open("MailUI/Dialog/DeleteButton");
        Open("MessageBoxUI/Dialog/Button/Button2");
        Assert.True(Widgets.IsShown("MailUI/Dialog/NoMail") && Widgets.IsShown("MailUI/Dialog/ClaimNoButton"));
        Assert.Equal(4, InCamp(Gem));
    }

    [Fact]
    public void AGiftForANewerVersionWaits()
    {
        // Put returns the stored letter itself, so setting a property here changes what the
        // mailbox reads.
        Put("later", 10, [Coins]).MinVersion = "99.0.0";
        Put("now", 20, [Gem]);
        Open(Entry);
        Open(Row + 0);
        Open("MailDetailUI/Dialog/ClaimButton");
        Assert.Equal(Lang.Get(580), Widgets.Text("ToastUI/Value"));
        Open("MailDetailUI/Dialog/CloseButton");

        // Claiming everything has to report the letter it can't pay and still go on to the other.
        Player.ExpectError("Mail later reward is for min version 99.0.0");
        Open("MailUI/Dialog/ClaimButton");

        Assert.Equal((2, 0, 1), (InCamp(Gem), InCamp(Coins), Mails.GetCountOfUncollectedMail()));
    }

    [Fact]
    public void MailThatIsOutOfDateLeavesItsGiftInTheCampAndTheOpenMailbox()
    {
        Put("gift", 0, [Gem]);
        Player.Restart();
        Assert.True(Widgets.IsShown(Entry + "/RedDot"));
        Open(Entry);

        // Letters from Put end one day from now, so this goes one second past the end while the
        // mailbox stays open.
        Player.Clock.Advance(Day + 1);
        Player.Wait(1.1f);
        Assert.True(Widgets.IsShown("MailUI/Dialog/NoMail"));
        Assert.False(Widgets.IsShown(Entry + "/RedDot"));
        // Turning the clock back makes the letter valid and visible again, but its gift was
        // already paid, so the count must stay at 2.
        Player.Restart(-Day);
        MailDataHandler.ClaimAllMailRewards();

        Assert.Equal((2, 1), (InCamp(Gem), Mails.GetAllMail().Count));
    }

    [Fact]
    public void DeletedLettersWithoutAnEndOrAGiftAreForgottenInTime()
    {
        foreach (var days in (int[])[70, 10])
            Put($"{days} days", days * Day, []).EndTime = MailItemInfo.Never;
        Put("gift", 70 * Day, [Gem]).EndTime = MailItemInfo.Never;
        MailDataHandler.ClaimAllMailRewards();
        // Nothing is deleted yet, so age alone must not remove any of the three.
        Mails.RemoveInvalidMail();
        Assert.Equal(3, Mails.GetAllMail().Count);

        Mails.DeleteAllReadMail();
        Mails.RemoveInvalidMail();
        // Looks at the saved list, where deleted letters can remain. The 70 day old letter without
        // a gift is gone, while the equally old one with a gift is still on record.
        Assert.Equal(["10 days", "gift"], HomeManager.GetMailInfo().MailList.Select(static mail => mail.ID));
    }

    /// <summary>Not at midnight, when the box is looked through.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGiftThatIsOutOfDateSinceNoonIsThereOnceTheMailboxIsUsed(bool wasOpen)
    {
        Player.Wait(1.1f);
        Put("gift", 0, [Gem]).EndTime = MiscHelper.GetNowTimeStamp() + 60;
        if (wasOpen)
            Open(Entry);
        // An hour passes at once, so the letter's 60 seconds run out without anyone touching the
        // mailbox.
        Player.Clock.Advance(3600);
        Player.Wait(1);
        // For an open mailbox the claim button is the first use, for a closed one it is the
        // opening itself.
        Open(wasOpen ? "MailUI/Dialog/ClaimButton" : Entry);

        Assert.True(Widgets.IsShown("MailUI/Dialog/NoMail"));
        Assert.Equal(2, InCamp(Gem));
    }

    [Fact]
    public void ALongListScrollsAndStaysWhereItWasAfterReading()
    {
        // Letter i is i seconds old and all are read, so newest first puts letter i into row i.
        for (var i = 0; i < 30; i++)
            Put($"{i}", i, [Gem]).IsRead = true;
        Open(Entry);
        var middle = Hands.PlaceOf(Widgets.Get(List));
        Player.Drag(middle, middle + new Vector2(0, 200), 10);
        Player.Wheel(middle, -200);
        Player.Wait(2);

        Open(Row + 29);
        Assert.Equal("29", Widgets.Text("MailDetailUI/Dialog/Title/NameText"));
        Open("MailDetailUI/Dialog/ClaimButton");

        Assert.True(Widgets.IsShown(Row + "29/Mask"));
        // Row 0 out of sight shows that claiming in row 29 didn't throw the list back to its top.
        Assert.False(Widgets.IsShown(Row + 0));
    }

    /// <summary>
    /// Age is in seconds before now, and the letter ends a day from now unless the caller changes
    /// it. Each reward is given twice, so one gift counts as 2 in InCamp.
    /// </summary>
    private static MailItemInfo Put(string id, int age, int[] rewards)
    {
        var now = MiscHelper.GetNowTimeStamp();
        var mail = new MailItemInfo
        {
            ID = id, Title = id, StartTime = now - age, EndTime = now + Day,
            RewardList = rewards, RewardCountList = Array.ConvertAll(rewards, static _ => 2),
        };
        HomeManager.GetMailInfo().MailList.Add(mail);
        return mail;
    }

    private static int InCamp(int id) =>
        HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.Sum(orb => orb.ItemList.Count(item => item.ID == id));

    private static IEnumerable<string> Titles(int count) =>
        Enumerable.Range(0, count).Select(static i => Widgets.Text($"{Row}{i}/Title"));

    private void Open(string button)
    {
        // The pause after the tap lets windows open or close before the next step looks at them.
        Player.Tap(button);
        Player.Wait(0.5f);
    }
}
