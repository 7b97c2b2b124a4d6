/*
 * Checks the services around the engine: links to open, launch links, system language, the bridge
 * to native code, notices and the clock. The constructor starts the host with the test's own clock
 * and a headless device that records what it is asked to do. Time moves only when a test advances
 * that clock, and Host.Step then lets due work happen.
 */
using System.Globalization;

namespace Tolvan.Engine.Tests;

public sealed class ServiceTests : EngineTest
{
    /// <summary>
    /// Shared by the tests of this class, so those that read its records clear them first.
    /// </summary>
    private static readonly HeadlessDevice Machine = new();

    public ServiceTests() => Host.Start(new HostSetup { Clock = Clock, Device = Machine });

    [Theory]
    [InlineData("https://tolvan.example/a?b=c%20d", true)]
    [InlineData("mailto:help@tolvan.example?subject=Hi%20there", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("--version", false)]
    [InlineData("file://\u202a/c:/x", false)]
    [InlineData("", false)]
    public void OnlyWebPagesAndMailsAreOpened(string address, bool opens)
    {
        Machine.Opened.Clear();
        Assert.Equal(opens, Links.Open(address));
        // The address must arrive unchanged, with %20 still escaped. A refused one returns false
        // and leaves no record.
        Assert.Equal(opens ? [address] : [], Machine.Opened.Select(item => item.AbsoluteUri));
    }

    [Fact]
    public void TheLaunchLinkIsThereUntilItIsCleared()
    {
        // Only the argument with the tolvan scheme is taken. "open" is its host and so not part of
        // the path; in the value %2F becomes a slash and the plus a space. Empty and missing
        // parameters both read as empty text.
        var link = new LaunchLink("--fast", "tolvan://open/link?link_id=a%2Fb+c&empty=", "https://other");
        Assert.Equal(
            ("/link", "a/b c", "", ""),
            (link.Path, link.Parameter("link_id"), link.Parameter("empty"), link.Parameter("none")));
        link.Clear();
        Assert.Equal(("", ""), (link.Path, link.Parameter("link_id")));
        Assert.Equal("", new LaunchLink("save.dat", "file://\u202a/c:/x").Path);
    }

    [Fact]
    public void ALaterLinkTakesThePlaceOfTheFirst()
    {
        var link = new LaunchLink("tolvan://open/link?link_id=first&more=1");
        var arrived = 0;
        link.Arrived += () => arrived++;
        // Arguments without a link leave the first one in place and raise no event.
        link.Receive("--fast", "no link");
        Assert.Equal(("first", 0), (link.Parameter("link_id"), arrived));
        link.Receive("tolvan://open/link?link_id=second");
        // The new link replaces the old one as a whole, so "more" is gone and not merged in.
        Assert.Equal(("second", "", 1), (link.Parameter("link_id"), link.Parameter("more"), arrived));
    }

    [Theory]
    [InlineData("de-AT", "en_GB", SystemLanguage.German, "AT")]
    [InlineData("zh-TW", "", SystemLanguage.ChineseTraditional, "TW")]
    [InlineData("zh-CN", "", SystemLanguage.ChineseSimplified, "CN")]
    [InlineData("nb-NO", "", SystemLanguage.Norwegian, "NO")]
    [InlineData("vi-VN", "", SystemLanguage.Vietnamese, "VN")]
    [InlineData("sr-Latn-RS", "", SystemLanguage.SerboCroatian, "RS")]
    [InlineData("cy", "", SystemLanguage.Unknown, "")]
    [InlineData("", "pt_BR.UTF-8", SystemLanguage.Portuguese, "BR")]
    [InlineData("", "ca_ES@valencia", SystemLanguage.Catalan, "ES")]
    [InlineData("", "C.UTF-8", SystemLanguage.Unknown, "")]
    public void TheSystemTellsLanguageAndCountry(
        string culture, string locale, SystemLanguage language, string country)
    {
        // Both settings reach beyond this test and are put back at the end. The culture comes
        // first, as de-AT wins over en_GB; the locale variable counts when the culture is the
        // empty, invariant one, and its parts after a dot or an @ are ignored.
        var before = (CultureInfo.CurrentUICulture, Environment.GetEnvironmentVariable("LC_ALL"));
        CultureInfo.CurrentUICulture = new CultureInfo(culture);
        Environment.SetEnvironmentVariable("LC_ALL", locale);
        Assert.Equal((language, country), (SystemLocale.Language, SystemLocale.Country));
        CultureInfo.CurrentUICulture = before.CurrentUICulture;
        Environment.SetEnvironmentVariable("LC_ALL", before.Item2);
    }

    [Fact]
    public void TheBridgeAnswersAsItWasToldAndWithNothingElse()
    {
        var bridge = Host.Bridge;
        bridge.Answer("lib.Locale", "getCountry", arguments => "at" + arguments.Length);
        // Calls that nobody has prepared give the default of their type: null, false or 0.
        Assert.Equal(
            ("at1", null, false, 0L),
            (bridge.Call<string>("lib.Locale", "getCountry", 5), bridge.Call<string>("lib.Locale", "other"),
                bridge.Call<bool>("lib.Ads", "isValid"), bridge.Call<long>("lib.Ads", "begin")));
        Assert.Equal(5, bridge.Calls.First().Arguments[0]);
    }

    [Fact]
    public void AMessageReachesTheComponentThatHasItsMethodOnTheMainThread()
    {
        var receiver = new SceneObject("Receiver", new SceneObject("deep")).Add<Receiver>();
        var elsewhere = new Thread(() => Host.Bridge.Send("Receiver", "OnText", "hello"));
        elsewhere.Start();
        // Waiting for the thread fixes the order, so "hello" is queued before "done".
        elsewhere.Join();
        Host.Bridge.Send("Receiver", "OnDone");
        Host.Bridge.Send("Receiver", "OnNothing");
        Host.Bridge.Send("Nobody", "OnText", "lost");
        // Sending only queues, even from the main thread; the step delivers. A message without a
        // matching method or object is dropped quietly.
        Assert.Empty(receiver.Heard);
        Step();
        Assert.Equal(["hello", "done"], receiver.Heard);
    }

    [Fact]
    public void NoticesComeAtTheirTimeAlsoWhileMinimised()
    {
        Machine.Notices.Clear();
        Host.Notices.Schedule(1, "Old", "", Clock.UtcNow.AddHours(1));
        // The same id 1 replaces "Old", which therefore never comes.
        Host.Notices.Schedule(1, "Once", "", Clock.UtcNow.AddHours(1));
        Host.Notices.Schedule(2, "Daily", "", Clock.UtcNow.AddHours(2), TimeSpan.FromDays(1));
        Host.SetPaused(true);
        Host.Step();
        Assert.Empty(Machine.Notices);
        // Within 60 hours "Once" comes at 1 and "Daily" at 2, 26 and 50, which makes four notices.
        for (var hour = 0; hour < 60; hour++)
        {
            Clock.Advance(3600);
            Host.Step();
        }

        Assert.Equal(["Once", "Daily", "Daily", "Daily"], Machine.Notices.Select(notice => notice.Title));
        Host.Notices.CancelAll();
        Clock.Advance(1e6);
        Host.Step();
        Assert.Equal(4, Machine.Notices.Count);
    }

    [Fact]
    public void OfTheNoticesThatASleepHasMissedOnlyTheLastComes()
    {
        Machine.Notices.Clear();
        Host.Notices.Schedule(1, "Daily", "", Clock.UtcNow.AddHours(2), TimeSpan.FromDays(1));
        Host.Notices.Schedule(2, "Once", "", Clock.UtcNow.AddHours(1));
        Host.Notices.Schedule(3, "Now", "", Clock.UtcNow.AddDays(10).AddMinutes(-1));
        Host.SetPaused(true);
        // One leap passes ten times of "Daily", from 2 hours to 9 days and 2 hours, and the next
        // advance lands on the eleventh. Only two of them come, and "Once", almost ten days late,
        // does not come at all.
        Clock.Advance(10 * 86400);
        Host.Step();
        Clock.Advance(2 * 3600);
        Host.Step();
        Host.SetPaused(false);
        Host.Notices.CancelAll();

        Assert.Equal(["Now", "Daily", "Daily"], Machine.Notices.Select(notice => notice.Title));
    }

    [Fact]
    public void MomentsAreStillToldApartAfterMonths()
    {
        // 100 days are 8,640,000 seconds, where a float can only tell whole seconds apart; a tenth
        // survives only in double precision.
        Clock.Advance(100 * 86400);
        var start = Host.Clock.RealSeconds;
        Clock.Advance(0.1);
        Assert.Equal(0.1, Host.Clock.RealSeconds - start, 1e-3);
    }

    private sealed class Receiver : Component
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// The bridge finds this method by its name, so renaming it would lose the message.
        /// </summary>
        public void OnText(string text) => Heard.Add(text);

        public void OnDone() => Heard.Add("done");
    }
}
