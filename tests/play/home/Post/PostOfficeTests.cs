/*
 * Checks the mail that arrives from a server over long stretches of time, with wrong clocks and
 * with bad answers. Most of the work is done by a TestPlayer with its own online server, while two
 * tests let Loopback answer the mail request with hand-written JSON. Letters come in at a start,
 * after InitMail or while the camp stays open, and are then claimed and deleted. The order
 * matters, because an unclaimed gift keeps its letter from being deleted.
 */
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Home.Mail;

namespace Tolvan.Play.Tests.Post;

public sealed class PostOfficeTests
{
    private const int Day = 86400;

    private static MailSystem Mails => HomeManager.MailSys;

    /// <summary>
    /// The titles after the year are those that must not arrive in it. For 2026 there are none, so
    /// every written letter has to come.
    /// </summary>
    [Theory]
    [InlineData(2026)]
    [InlineData(2039, "More sea than we thought")]
    public void AllYearThereIsMailAndNoLetterComesTwice(int year, params string[] longPast)
    {
        using var player = new TestPlayer(isOnline: true);
        player.Clock.UtcNow = new DateTime(year, 1, 1, 13, 0, 0, DateTimeKind.Utc);
        List<MailItemInfo> had = [];

        // 370 days reach past the turn of the year, so a yearly letter that came back under its
        // old id would be caught.
        for (var day = 0; day < 370; day++)
        {
            Mails.InitMail();
            player.Step(2);
            // Noted before the deletion, since a deleted letter no longer shows up in GetAllMail.
            had.AddRange(Mails.GetAllMail());
            Mails.GetAllMail().ForEach(static mail => Mails.SetMailClaimByID(mail.ID));
            Mails.DeleteAllReadMail();
            player.Clock.Advance(Day);
        }

        Assert.Distinct(had.Select(static mail => mail.ID));
        var starts = had.Select(static mail => mail.StartTime).Order().ToList();
        // Sorted by start, neighbouring letters may lie at most seven days apart, so no week goes
        // without mail.
        Assert.All(starts.Zip(starts.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 0, 7 * Day));
        // A letter whose gift the game doesn't know would be missing here.
        var written = Server.Json.ReadContent<System.Text.Json.JsonElement>("mail").GetProperty("letters")
            .EnumerateArray().Select(static letter => letter.GetProperty("title").GetString()!);
        // What was written but never received must be exactly the expected titles, in order.
        Assert.Equal(longPast, written.Except(had.Select(static mail => mail.Title)));
    }

    [Fact]
    public void TheWelcomeComesOnceWhateverTheClockDoes()
    {
        using var player = new TestPlayer(isOnline: true);
        Assert.True(Mails.GetMailItemInfoByID("welcome")?.HasReward());
        MailDataHandler.ClaimAllMailRewards();
        Mails.DeleteAllReadMail();

        // The clock goes back to before the welcome was claimed and then returns. Neither start
        // may bring it again.
        player.Restart(-20 * Day);
        player.Restart(20 * Day);

        Assert.Empty(Mails.GetAllMail());
    }

    [Fact]
    public void LettersReachACampThatStaysOpen()
    {
        using var player = new TestPlayer(isOnline: true);
        var had = Mails.GetAllMail().Count;
        // Eight days is more than the longest gap of seven, so at least one new letter is due
        // without a restart.
        player.Clock.Advance(8 * Day);
        player.Wait(2);

        Assert.True(Mails.GetAllMail().Count > had);
    }

    /// <summary>All are claimed and deleted at once.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(20)]
    [InlineData(400)]
    [InlineData(-20)]
    [InlineData(-400)]
    public void AClockThatIsWrongForAStartKeepsNoLetterAwayAndBringsNoneTwice(int days)
    {
        // The same life with a correct clock gives the letters to compare with. The other life may
        // receive more, but must not miss any of these.
        var calm = Live(0);
        var had = Live(days);

        Assert.Distinct(had);
        Assert.Empty(calm.Except(had));

        static List<string> Live(int days)
        {
            using var player = new TestPlayer(isOnline: true);
            player.Restart(30 * Day);
            List<string> had = [];
            Empty();
            // One start happens with the clock off by the given days, its mail is emptied, and the
            // next start puts the clock right.
            player.Restart(days * (double)Day);
            Empty();
            player.Restart(-days * (double)Day);
            for (var day = 0; day < 30; day++)
            {
                player.Clock.Advance(Day);
                player.Wait(1.2f);
                Empty();
            }
            return had;

            void Empty()
            {
                // The ids are taken down before claiming and deleting. A letter that came back
                // later would be added again and break the check for distinct ids.
                had.AddRange(Mails.GetAllMail().Select(static mail => mail.ID));
                MailDataHandler.ClaimAllMailRewards();
                Mails.DeleteAllReadMail();
            }
        }
    }

    [Fact]
    public void AnEmptyAnswerBringsNoDeletedLetterBack()
    {
        var isEmpty = false;
        // The handler reads isEmpty at each answer, so the test can switch between real and empty
        // answers while the player runs.
        using var player = new TestPlayer(isOnline: true, network: server => new Meddler(server, (_, answer) =>
        {
            if (isEmpty)
                answer.Content = new StringContent("""{"status":{"code":0},"data":{}}""");
            return Task.CompletedTask;
        }));
        Assert.True(MailDataHandler.ClaimAllMailRewards());
        Mails.DeleteAllReadMail();

        // An answer without letters must not make the game forget which ones were deleted, or the
        // real answer after the restart would bring them back.
        isEmpty = true;
        Mails.InitMail();
        player.Step(2);
        isEmpty = false;
        player.Restart();

        Assert.Empty(Mails.GetAllMail());
    }

    [Fact]
    public void ALetterForTwoMonthsReachesWhoOnceHadAWrongClockAndWasAway()
    {
        using var player = new TestPlayer(isOnline: true);
        player.Clock.UtcNow = new DateTime(2026, 12, 20, 13, 0, 0, DateTimeKind.Utc);
        // One start 400 days ahead, one back at the true date, then 45 days away: the last start
        // is on 3 February 2027, and the letter must still be there.
        player.Restart(400 * Day);
        player.Restart(-400 * Day);
        player.Restart(45 * Day);
        Assert.Contains(Mails.GetAllMail(), static mail => mail.Title == "More sea than we thought");
    }

    [Fact]
    public void ADeletedLetterThatIsSentAgainIsNew()
    {
        const string Answer = """
            {"status":{"code":0},"data":{"last_timestamp":5,"email_list":[
              {"id":"thanks","end_time":9000000000000000,"obj_list":[{"obj_id":"1910101","obj_count":1}]}]}}
            """;
        using var host = new Loopback
        {
            Impostor = static request => Loopback.Is(request, "/email") ? Loopback.Text(Answer) : null,
        };
        using var player = new TestPlayer();
        // The second round gets the same id again after its deletion. ClaimAllMailRewards
        // returning true shows that the gift can be claimed anew.
        for (var i = 0; i < 2; i++)
        {
            Loopback.WaitUntil(player, static () => Mails.GetAllMail().Count > 0);
            Assert.True(MailDataHandler.ClaimAllMailRewards());
            Mails.DeleteAllReadMail();
            Mails.InitMail();
        }
    }

    [Fact]
    public void ABadMailSpoilsNoOther()
    {
        const string Open = """ "end_time":9000000000000000 """;
        // With three dollar signs only triple braces insert a value, so the braces of the JSON can
        // stand as they are.
        var answer = $$$"""
            {"status":{"code":0},"data":{"last_timestamp":5,"email_list":[
              {"id":"word",{{{Open}}},"obj_list":[{"obj_id":"1910101","obj_count":1},{"obj_id":"gem","obj_count":1}]},
              {"id":"shape",{{{Open}}},"obj_list":[{"obj_id":{},"obj_count":1}]},
              {"id":"unknown",{{{Open}}},"obj_list":[{"obj_id":"7777777","obj_count":1}]},
              {"id":"flood",{{{Open}}},"obj_list":[{"obj_id":"1910101","obj_count":2000000000}]},
              {"id":"heaps",{{{Open}}},"obj_list":[
                  {"obj_id":"1910101","obj_count":9000},{"obj_id":"1910101","obj_count":9000}]},
              {"id":"expired","end_time":1}, null, { {{{Open}}} },
              {"id":"future",{{{Open}}},"min_version":"99.0.0","obj_list":[{"obj_id":"7777777","obj_count":1}]},
              {"id":"bare",{{{Open}}} }, {"id":"bare",{{{Open}}} },
              {"id":"{{{new string('i', 33000)}}}",{{{Open}}} },
              {"id":"long",{{{Open}}},"content":"{{{new string('x', 33000)}}}"}]}}
            """;
        using var host = new Loopback
        {
            Impostor = request => Loopback.Is(request, "/email") ? Loopback.Text(answer) : null,
        };
        using var player = new TestPlayer();
        // The timestamp tells that the answer has been taken in. The number of letters couldn't,
        // since most of them are to be refused.
        Loopback.WaitUntil(player, static () => HomeManager.GetMailInfo().LastTimestamp == 5);

        // The future letter is kept despite its unknown gift because it asks for a newer version.
        // Of the two called bare one remains, and the long one is kept although the id of 33000
        // characters is refused.
        Assert.Equal(["future", "bare", "long"], Mails.GetAllMail().Select(static mail => mail.ID));
        player.Tap("NavigationUI/Folder/Content/Mail");
        player.Tap("MailUI/Dialog/MailItemContent/Viewport/Content/MailItem_0");
        // The gift is an element the game doesn't know, and tapping it must still open the detail
        // window.
        player.Tap("MailDetailUI/Dialog/Reward/MailItem_0/Image");
        player.WaitUntil(static () => Widgets.IsShown("ElementDetailUI"));

        player.Restart();
        // The content of 33000 characters comes back from the save cut to 32767, and the other two
        // letters have none.
        Assert.Equal([0, 0, 32767], Mails.GetAllMail().Select(static mail => mail.Content.Length).Order());
    }
}
