/*
 * Checks when the questionnaire's entry appears in the navigation, which page it opens and when it
 * goes away again. An offer comes either from one configured address or from the experiment
 * parameters, where the ASQDiscover rules look at purchases and the ASQVersion rules at the day
 * since the start. Arrange sets the parameters in a fresh camp and has QuestSys evaluate them at
 * once; Buy makes a purchase that can change the outcome. Tests then read the visible entry, the
 * address in Info and the pages that the device was asked to open.
 */
using GameSDK;
using OrvoGame.Home;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Experiments;

public sealed class QuestionnaireTests : PlayTest
{
    private const string Entry = "NavigationUI/Folder/Content/DailyQuest";
    private const string Button = "MessageBoxUI/Dialog/Button/Button1";
    private const string Page = "https://ask.invalid/";
    /// <summary>
    /// Ends with a comma because each test appends its own members.
    /// </summary>
    private const string Discover = $"'ASQDiscover_isOpen':true, 'ASQDiscover_Link':'{Page}', ";
    private const int Charge = 1;

    private static QuestInfo Info => HomeManager.GetQuestInfo();

    private static int Gifts => Stage.Census(HomeManager.GetWorldInfo()).GetValueOrDefault(9000000);

    /// <summary>
    /// Nothing is offered without an address, even after two days. With one, the entry appears some
    /// seconds after the start, survives closing its dialog, and is used up by opening the page.
    /// </summary>
    [Fact]
    public void OnlyWithAnAddressItIsOfferedOnceAndForOneGift()
    {
        Stage.OpenCamp(keepThings: false);
        Player.LookAway(2 * 86400);
        Assert.False(Widgets.IsShown(Entry));
        // The variable belongs to the whole process, so it is cleared even when an assertion
        // fails; otherwise later tests would see an offer.
        try
        {
            Environment.SetEnvironmentVariable("TOLVAN_QUESTIONNAIRE_URL", Page + "?who={0}");
            Player.Restart();
            Assert.False(Widgets.IsShown(Entry));
            Player.WaitUntil(static () => Widgets.IsShown(Entry + "/RedDot"), 12);
            Player.Tap(Entry);
            Player.Tap("MessageBoxUI/Dialog/CloseButton");
            Player.Tap(Entry);
            Player.Wait(1);
            // The second click must neither open a second page nor bring a second gift.
            Player.DoubleClick(Button);

            Assert.Equal($"{Page}?who={GameLuidManager.Luid}_-1_0", Assert.Single(Player.Device.Opened).AbsoluteUri);
            Assert.False(Widgets.IsShown(Entry));
            Player.Restart(86400);
            Player.Wait(12);
            Assert.Equal((false, 1, 1), (Widgets.IsShown(Entry), Gifts, Info.QuestEntryShowCount));
        }
        finally
        {
            Environment.SetEnvironmentVariable("TOLVAN_QUESTIONNAIRE_URL", null);
        }
    }

    /// <summary>
    /// The first three are web addresses that cannot be filled in as formats: a missing argument, a
    /// lone brace and an excessive width. They are opened unchanged, whereas other schemes, a bare
    /// path and the word null give no entry.
    /// </summary>
    [Theory]
    [InlineData(Page + "?a={1}", true)]
    [InlineData("http://ask.invalid/?a={", true)]
    [InlineData(Page + "?a={0,999999}", true)]
    [InlineData("file:///etc/{0}", false)]
    [InlineData("mailto:ask@ask.invalid", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("null", false)]
    public void OnlyWebPagesAreOfferedAndOneThatIsNoFormatStandsAsItIs(string link, bool isOffered)
    {
        Stage.OpenCamp(keepThings: false);

        Stage.Questionnaire(link);

        Assert.Equal(isOffered, Widgets.IsShown(Entry));
        if (!isOffered)
            return;
        Player.Tap(Entry);
        Player.Tap(Button);
        Player.Wait(0.5f);
        // OriginalString keeps the braces as written, where AbsoluteUri would escape them.
        Assert.Equal(link, Assert.Single(Player.Device.Opened).OriginalString);
    }

    [Fact]
    public void ItComesWithTheThirdOpenAreaAndStaysInTheCamp()
    {
        Stage.Questionnaire(Page);
        var fog = Stage.World.GetFogLayer();
        // Opens one chunk at a time, so the entry is checked as hidden at each count below three.
        while (fog.GetUnlockChunkCount() < 3)
        {
            Assert.False(Widgets.IsShown(Entry));
            fog.GetChunkList()[0].Unlock(false);
            Player.Wait(5);
        }

        Assert.True(Widgets.IsShown(Entry + "/RedDot"));
        Stage.Level(Player, 1);
        Assert.False(PlayerManager.QuestSys.IsCanShow());
    }

    /// <summary>
    /// The same parameters are judged twice, with a purchase in between. For example, 'paid' gives
    /// false and then true, 'free' the reverse, and an empty value excludes both. A version or date
    /// bound that is not met outweighs 'all', while 'null' as the highest version sets no bound.
    /// </summary>
    [Theory]
    [InlineData("'ASQPayment':'all'", true, true)]
    [InlineData("'ASQPayment':'paid'", false, true)]
    [InlineData("'ASQPayment':'free'", true, false)]
    [InlineData("'ASQPayment':'pay'", false, true)]
    [InlineData("'ASQPayment':''", false, false)]
    [InlineData("'ASQPayment':'all', 'ASQDiscover_UserEnterVersion_Min':'99.0.0'", false, false)]
    [InlineData("'ASQPayment':'all', 'ASQDiscover_UserEnterVersion_Max':'0.0.1'", false, false)]
    [InlineData("'ASQPayment':'all', 'ASQDiscover_UserEnterVersion_Max':'null'", true, true)]
    [InlineData("'ASQPayment':'all', 'ASQDiscover_UserEnterDate_Min':'20990101'", false, false)]
    [InlineData("'ASQPayment':'all', 'ASQDiscover_UserEnterDate_Max':'20200101'", false, false)]
    [InlineData("'ASQPayment':'all', 'ASQDiscover_UserEnterDate_Min':'20200101'", true, true)]
    public void WhoIsAskedBeforeAndAfterAPurchase(string rule, bool before, bool after)
    {
        Arrange(Discover + rule);
        Assert.Equal(before, Widgets.IsShown(Entry));

        Buy();

        Assert.Equal(after, Widgets.IsShown(Entry));
    }

    [Fact]
    public void ABuyerIsAskedForTwoDaysAndAnewAfterEachPurchase()
    {
        Arrange(Discover + $"'ASQPayment':'pay', 'ASQDiscover_Time':100, 'ASQDiscover_Link1':'{Page}again'");
        Buy();
        Assert.False(Widgets.IsShown(Entry));
        Player.LookAway(47 * 3600);
        Assert.True(Widgets.IsShown(Entry));
        // 47 hours and 3601 seconds make two days and one second, just past the period.
        Player.LookAway(3601);
        Assert.False(Widgets.IsShown(Entry));

        // Answering closes the offer and the next purchase opens it again, now with the second
        // link. With the first purchase, the two rounds make three showings.
        for (var i = 0; i < 2; i++)
        {
            PlayerManager.QuestSys.Answered();
            Buy();
            Player.LookAway(100);
            Assert.Equal((true, Page + "again"), (Widgets.IsShown(Entry), Info.Url));
        }
        Assert.Equal(3, Info.QuestEntryShowCount);
    }

    /// <summary>
    /// The time 'soon' is no number, and the rule works regardless. An empty minimum version admits
    /// nobody, unlike one that the player's version has reached.
    /// </summary>
    [Theory]
    [InlineData("0.0.1", true)]
    [InlineData("99.0.0", false)]
    [InlineData("", false)]
    public void EachOfTheFirstDaysHasItsOwn(string oldest, bool isAsked)
    {
        var rule = $"""
            'ASQVersion_isOpen':true, 'ASQVersion_Min':'{oldest}', 'ASQVersion_Time':'soon',
            'ASQVersion_day0':'{Page}0', 'ASQVersion_day1':'{Page}1'
            """;
        Arrange(rule);
        Assert.Equal(isAsked ? Page + "0" : null, Info.Url);
        PlayerManager.QuestSys.Answered();
        // A new address for day 0 does not bring the entry back on the day that was already
        // answered; only the next day does, with the address of day 1.
        Arrange(rule.Replace(Page + "0", Page + "other"));
        Assert.False(Widgets.IsShown(Entry));

        Player.Restart(86400);
        Arrange(rule);

        Assert.Equal((isAsked, isAsked ? Page + "1" : null), (Widgets.IsShown(Entry), Info.Url));
    }

    /// <summary>
    /// A player without purchases satisfies 'all', and once that offer is answered, the address of
    /// day 1 does not bring the entry back. With 'paid' the purchase rule does not apply, so the
    /// offers follow the days and the second one is shown.
    /// </summary>
    [Theory]
    [InlineData("all", false)]
    [InlineData("paid", true)]
    public void WithBothRulesANewOfferShowsAtOnceAndAnAnsweredOneStaysAway(string payment, bool isAskedAgain)
    {
        var rules = Discover + $"""
            'ASQPayment':'{payment}', 'ASQVersion_isOpen':true, 'ASQVersion_Min':'0.0.1',
            'ASQVersion_day0':'{Page}0', 'ASQVersion_day1':'{Page}1'
            """;
        Arrange(rules);
        Assert.True(Widgets.IsShown(Entry));
        PlayerManager.QuestSys.Answered();

        Player.Restart(86400);
        Arrange(rules);

        Assert.Equal(isAskedAgain, Widgets.IsShown(Entry));
    }

    private static void Arrange(string parameters)
    {
        Stage.OpenCamp(keepThings: false);
        Stage.Parameters(parameters);
        // Evaluates the new parameters at once, so the tests need not wait for the game to do it.
        PlayerManager.QuestSys.UpdateState();
    }

    private void Buy()
    {
        Stage.Purchase(Charge);
        // Gives the purchase a second to arrive before the entry is checked.
        Player.Wait(1);
    }
}
