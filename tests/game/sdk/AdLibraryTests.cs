/*
 * Plays the ad library behind the engine's bridge, in both directions. Calls that the game makes
 * through GameAdManager or QuarnAd are read with NewCalls, and messages go back with Say, which
 * sends one and runs a frame because callbacks wait for the engine's next step. Listener turns
 * callbacks into lines that can be compared. NewCalls returns what came since it was last asked,
 * so some tests call it merely to discard the calls of their setup.
 */
using ADSDKv3;
using ADSDKv3.Common;
using GameSDK;
using OrvoGame.Tests.Shell;

namespace OrvoGame.Tests.Sdk;

/// <summary>What the game says to the ad library, and what it makes of its messages.</summary>
public sealed class AdLibraryTests : BridgeTest, IDisposable
{
    /// <summary>
    /// Messages are addressed by receiver: a placement has its own, while setup results and
    /// analytics events arrive at the shared one.
    /// </summary>
    private const string Reward = "EventCallback_reward_game";
    private const string Shared = "EventCallback_Listener";

    private readonly Listener _heard = new();

    /// <summary>
    /// The variable belongs to the whole process and would otherwise leak into later tests.
    /// </summary>
    public void Dispose() => Environment.SetEnvironmentVariable("TOLVAN_PRODUCT_ID", null);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLibraryIsSetUpAndLoadsOnceItHasStarted(bool isDebug)
    {
        Environment.SetEnvironmentVariable("TOLVAN_PRODUCT_ID", "abc");
        GameAdManager.Startup(isDebug, "17");
        // The order is part of the check: "init" has to come last, after the settings and the
        // callback that reports its outcome.
        Assert.Equal(
            [
                $"setDebug {isDebug}", "setGroupId 17", $"setPackageName {AppInfo.PackageId}", "setProductionId abc",
                "setUseV3 True", "setLocalConfigPath adDefaultConfig.json", "setLoadStrategy 4",
                "setLoadStrategyMsg load_first", "setForceLocalAdConfig False", $"setOnline {!isDebug}",
                $"setInitListenerCallback {Shared}", "init",
            ],
            NewCalls());

        // A failed start must not load anything; the three placements wait for the success
        // message.
        Say(Shared, "OnInitError", "1001:adsdk init fail");
        Assert.Empty(NewCalls());
        Say(Shared, "OnInitSuccess");
        Assert.Equal(["load reward_game", "load banner_game", "load interstitial_game"], NewCalls());
    }

    [Fact]
    public void WithoutAProductIdTheGameRunsWithoutAds()
    {
        using var log = new LogLines();
        Environment.SetEnvironmentVariable("TOLVAN_PRODUCT_ID", "");
        // A library that reports ads as ready shows that the "no" below comes from the failed
        // setup.
        new ScriptedAds { IsReady = true }.Install();
        // Called directly, Init throws without a product id; Startup has to turn the same failure
        // into one log line.
        Assert.Throws<ArgumentException>(static () => QuarnAd.Get().Init(new QuarnAdSettings("app", "1")));

        GameAdManager.Startup(true, "17");
        bool? isReady = null;
        GameAdManager.IsCanShowAd(GameAdID.RewardGame, answer => isReady = answer);

        Assert.Empty(NewCalls());
        // No frame has run since the question, so this answer has to be given at once. A null
        // would mean that the callback was not called.
        Assert.Equal((false, false), (isReady, new RewardPlacement(GameAdID.RewardGame).ShowAd()));
        Assert.Contains("ProductionId is invalid", Assert.Single(log));
    }

    [Fact]
    public void WithoutALibraryTheAnswerIsNo()
    {
        GameAdManager.Startup(true, "");
        bool? isReady = null;
        GameAdManager.IsCanShowAd(GameAdID.RewardGame, answer => isReady = answer);
        Step();
        // Assert.False also fails on null, so a missing answer does not pass as a "no".
        Assert.False(isReady);
    }

    [Fact]
    public void ABannerLeavesWithTheGameAndComesBackWhereItFirstWas()
    {
        new ScriptedAds { IsReady = true }.Install();
        GameAdManager.Startup(true, "");
        GameSDKManager.ShowBannerAd();
        // Moves the banner away from where ShowBannerAd first put it, so that the two places can
        // be told apart on return.
        QuarnAd.Get().ShowBannerAD(GameAdID.BannerGame, BannerPosition.TOP, 9, true);
        Assert.Equal("showBanner banner_game 1 9 banner_game True", NewCalls()[^1]);

        LookAway();
        // The banner comes back at 0 0, its first place, and not at 1 9, its latest.
        Assert.Equal(
            ["pause", "hideBanner banner_game", "resume", "showBanner banner_game 0 0 banner_game False"], NewCalls());

        GameSDKManager.HideBannerAd();
        // Drops the call that hid the banner, so the next list shows that a hidden banner is left
        // alone by pause and resume.
        NewCalls();
        LookAway();
        Assert.Equal(["pause", "resume"], NewCalls());

        GameSDKManager.ShowInterstitialAd();
        Assert.Equal("show interstitial_game interstitial_game", NewCalls()[^1]);
    }

    [Fact]
    public void ABurstIsSpreadOverFramesAndOneBadCallbackStopsNoOther()
    {
        using var log = new LogLines();
        Listen();
        // Queued first, so the failing callback takes one of the places in the first frame.
        ThreadHelper.ExecuteOnEngineThread(static () => throw new InvalidOperationException("broken"));
        for (var i = 1; i < 25; i++)
            Host.Bridge.Send(Reward, "OnADClick", $"{i}");

        // A frame runs ten callbacks: the broken one and 9 clicks, then 10 more for 19, then the
        // remaining 5 for 24.
        foreach (var count in (int[])[9, 19, 24])
        {
            Step();
            Assert.Equal(Enumerable.Range(1, count).Select(static i => $"click {i}"), _heard.Lines);
        }
        Assert.Contains("broken", Assert.Single(log));
    }

    [Fact]
    public void ACallbackMayWaitForAThreadThatReportsTheNextOne()
    {
        Listen();
        // The thread queues a callback while another one is running. If the queue stayed locked
        // during callbacks, Join would give up after five seconds and return false.
        var reporter = new Thread(static () => ThreadHelper.ExecuteOnEngineThread(static () => { }));
        var hasReported = false;
        ThreadHelper.ExecuteOnEngineThread(() =>
        {
            reporter.Start();
            hasReported = reporter.Join(TimeSpan.FromSeconds(5));
        });
        Step();
        Assert.True(hasReported);
    }

    [Fact]
    public void OnlyTheNewestListenerHears()
    {
        Listen();
        var second = new Listener();
        // The second listener replaces the first instead of joining it, so "a" is heard once;
        // after RemoveNotify "b" reaches neither.
        QuarnAd.Get().SetADListener(GameAdID.RewardGame, second);
        Say(Reward, "OnADClick", "a");
        GameAdManager.RemoveNotify(GameAdID.RewardGame);
        Say(Reward, "OnADClick", "b");

        Assert.Empty(_heard.Lines);
        Assert.Equal(["click a"], second.Lines);
    }

    [Fact]
    public void AListenerThatIsRemovedHearsNothingAndTheNextOneHears()
    {
        Listen();
        // Sent without a frame, so the message is still waiting when its listener is removed and
        // has to be dropped on delivery.
        Host.Bridge.Send(Reward, "OnADClick", "late");
        EventCallback.RemoveAdListener(GameAdID.RewardGame);
        Step();
        // Removing the placement's listener leaves the shared receiver in place.
        Assert.Equal((0, Shared), (_heard.Lines.Count, EventCallback.GetEventListenerNotifyName()));

        QuarnAd.Get().SetADListener(GameAdID.RewardGame, _heard);
        Say(Reward, "OnADClick", "a");
        Assert.Equal(["click a"], _heard.Lines);
    }

    [Fact]
    public void EachQuestionForReadinessGetsItsOwnAnswerOnce()
    {
        using var log = new LogLines();
        Listen();
        foreach (var name in "abc")
            QuarnAd.Get().IsValid(GameAdID.RewardGame, false, "", isValid => _heard.Lines.Add($"{name} {isValid}"));
        // The questions are numbered in order, so "c" is 3. The two spaces enclose the empty text
        // argument.
        Assert.Equal($"isValid reward_game False  {Reward} 3", NewCalls()[^1]);

        // "TRUE 2" answers b whatever its case, and "false 2" comes too late because b has its
        // answer. Nobody asked question 9. "perhaps 1" is unreadable but does not use up the
        // question, so "false 1" still answers a; c stays open.
        foreach (var answer in (string[])["TRUE 2", "false 2", "true 9", "perhaps 1", "false 1"])
            Say(Reward, "IsValid", answer);

        Assert.Equal(["b True", "a False"], _heard.Lines);
        Assert.Single(log);
    }

    /// <summary>
    /// An error code may be text or a number, but a missing field or a code that is no number drops
    /// the message. Setup errors are more lenient: they are split at colons, which cuts "time:out"
    /// to "time", and an unreadable code becomes 0 and is logged while the error is still
    /// delivered. An event without a name is dropped.
    /// </summary>
    [Theory]
    [InlineData(Reward, "OnError", """{"platform":"net","code":"12","msg":"{no}"}""", "net errorCode=12:msg={no}", 0)]
    [InlineData(Reward, "OnError", """{"platform":"net","code":1200,"msg":"no"}""", "net errorCode=1200:msg=no", 0)]
    [InlineData(Reward, "OnError", """{"platform":"net","code":"many","msg":"no"}""", null, 1)]
    [InlineData(Reward, "OnError", """{"platform":"net","code":"1"}""", null, 1)]
    [InlineData(Reward, "OnError", "no", null, 1)]
    [InlineData(Shared, "OnInitError", "270:time:out", "init errorCode=270:msg=time", 0)]
    [InlineData(Shared, "OnInitError", "odd:text", "init errorCode=0:msg=text", 1)]
    [InlineData(Shared, "OnInitError", "", "init errorCode=0:msg=null", 0)]
    [InlineData(Shared, "SendEvent", """{"eventNameKey":"seen","ms":12,"by":"net"}""", "seen [ms, 12][by, net]", 0)]
    [InlineData(Shared, "SendEvent", """{"eventNameKey":"seen"}""", "seen ", 0)]
    [InlineData(Shared, "SendEvent", """{"ms":12}""", null, 1)]
    public void AMessageIsReadOrLoggedAndDropped(string receiver, string method, string text, string? heard, int logged)
    {
        using var log = new LogLines();
        Listen();
        Say(receiver, method, text);
        // SingleOrDefault gives null for a dropped message and throws if one message was heard
        // twice.
        Assert.Equal((heard, logged), (_heard.Lines.SingleOrDefault(), log.Count));
    }

    [Fact]
    public void TheLibrarysEventsReachTheAnalyticsWhenTheyHaveValues()
    {
        AnalyticsManager.Startup(false);
        GameAdManager.Startup(true, "");
        NewCalls();
        Say(Shared, "SendEvent", """{"eventNameKey":"bare"}""");
        Say(Shared, "SendEvent", """{"eventNameKey":"seen","ms":12}""");
        AnalyticsManager.Shutdown();
        // "bare" has no values besides its name, so no transaction is begun for it. The list is
        // taken after the shutdown and so covers its calls too.
        Assert.Equal(["beginTransaction seen", "addEventPairString 0 ms 12", "send 0 4"], NewCalls());
    }

    private static void LookAway()
    {
        Host.SetPaused(true);
        Host.SetPaused(false);
    }

    /// <summary>
    /// One listener takes all three roles, so its lines keep the order across them. The product id
    /// is needed because Init throws without one.
    /// </summary>
    private void Listen()
    {
        QuarnAd.Get().Init(
            new QuarnAdSettings("app", "1").SetProductionId("abc").SetInitListener(_heard).SetEventListener(_heard));
        QuarnAd.Get().SetADListener(GameAdID.RewardGame, _heard);
    }

    /// <summary>
    /// The two OnError overloads stay distinguishable: ad errors begin with the platform, setup
    /// errors with "init".
    /// </summary>
    private sealed class Listener : IADListener, IInitListener, IEventListener
    {
        public List<string> Lines { get; } = [];

        public override void OnADClick(string platform) => Lines.Add($"click {platform}");

        public override void OnError(string platform, AdError adError) => Lines.Add($"{platform} {adError}");

        public void OnSuccess() => Lines.Add("init");

        public void OnError(AdError adError) => Lines.Add($"init {adError}");

        public void SendEvent(string eventName, Dictionary<string, object?> eventValues) =>
            Lines.Add($"{eventName} {string.Concat(eventValues)}");
    }
}
