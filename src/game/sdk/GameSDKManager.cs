/*
 * Starts and stops the services for analytics, ads, notifications, login and A/B tests, and passes
 * the game's calls on to them. Startup comes first; Tick then needs the passing time. The state of
 * rewarded ads is kept here: one is offered when an ad is ready and the wait since the last
 * restart is over, and an event tells the game about it. ShowRewardAd keeps one open request,
 * which Tick drives and EndRewardAd can finish.
 */
using ABTest;
using ADSDKv3;
using GameSDK;
using NativeAnalytics;
using NativeAnalytics.Utils;
using OrvoFramework;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.ABTest;
using OrvoGame.Config;
using OrvoGame.UI;
using SDK.Firebase;
using static OrvoGame.Analyzer;

namespace OrvoGame;

/// <summary>The game's one door to services outside: analytics, device id, ads, notifications.</summary>
public static partial class GameSDKManager
{
    private static readonly Metronome ReadyCheck = new(Configure.AD.CHECK_READY_INTERVAL);
    /// <summary>
    /// Lets Shutdown return at once when Startup never ran.
    /// </summary>
    private static bool _isStartuped;
    private static bool _isAdRewardReady;
    /// <summary>
    /// Counts up to _rewardAdTimeInterval. Both are 0 until SetRewardAdTimeInterval runs, and that
    /// counts as a wait that is over.
    /// </summary>
    private static float _rewardAdTime;
    private static float _rewardAdTimeInterval;
    private static RewardAdRequest? _rewardAdRequest;

    public static void Startup()
    {
        _isStartuped = true;
        _rewardAdRequest = null;
        ReadyCheck.Restart();
        var debug = OrvoConfigure.IsDebugMode;
        DesktopNative.Install();
        AnalyticsManager.Startup(debug);
        GameLuidManager.Startup(debug, SetUserId);
        // Reads the Luid, so GameLuidManager has to be started before this.
        GameABTest.Init(debug);
        GameAdManager.Startup(debug, $"{GetABTestID()}");
        NotificationManager.Startup();
        FirebaseLoginManager.Create();
        // Needs the tags that GameABTest.Init has just put in place and the analytics started
        // above.
        ReportAbTestTag();
        // Drops a readiness left from an earlier run and tells the listeners; from here on Tick
        // asks for an ad.
        SetAdReadyState(false);
        InitNotification();
    }

    public static void Shutdown()
    {
        if (!_isStartuped)
            return;
        NotificationManager.Shutdown();
        GameAdManager.Shutdown();
        AnalyticsManager.Shutdown();
    }

    public static int GetABTestID() => ABTestManager.GetPlayerId();

    /// <summary>Whoever waits for an ad gets the answer now.</summary>
    public static void EndRewardAd() => _rewardAdRequest?.End();

    public static void Tick(float deltaTime)
    {
        _rewardAdRequest?.Tick(deltaTime);
        // Sends the event only in the tick that reaches the interval. With an interval of 30 and
        // 29.9 counted, a delta of 0.2 gives 30.1 and one event; later ticks skip this block until
        // the count starts again.
        if (_rewardAdTime < _rewardAdTimeInterval)
        {
            _rewardAdTime += deltaTime;
            if (_rewardAdTime >= _rewardAdTimeInterval)
                SendAdState();
        }
        // Asks only while no ad is ready, at the pace of ReadyCheck. The answer goes to
        // SetAdReadyState, so a true one ends the asking until the state is set to false again.
        if (!_isAdRewardReady && ReadyCheck.Tick(deltaTime))
            GameAdManager.IsCanShowAd(GameAdID.RewardGame, SetAdReadyState);
    }

    public static void SetAdReadyState(bool isReady)
    {
        _isAdRewardReady = isReady;
        SendAdState();
    }

    /// <summary>The first ad of a run needs no waiting.</summary>
    public static void SetRewardAdTimeInterval()
    {
        _rewardAdTimeInterval = ConfigManager.CoreData.adRewardWatchInterval;
        // With both values equal, Tick neither counts nor sends until RestartRewardAdTime sets the
        // count to 0.
        _rewardAdTime = _rewardAdTimeInterval;
    }

    /// <summary>Whether the game's ad buttons are shown.</summary>
    public static bool IsCanShowAdReward() => _isAdRewardReady && _rewardAdTime >= _rewardAdTimeInterval;

    public static bool IsAdRewardReady() => _isAdRewardReady;

    /// <summary>One at a time: whoever asks meanwhile gets an error. Every request is answered exactly once.</summary>
    /// <param name="from">Where in the game it is asked for.</param>
    /// <param name="onClose">Told whether the reward is earned.</param>
    /// <param name="onError">There was no ad.</param>
    /// <param name="time">Seconds to wait for one.</param>
    public static void ShowRewardAd(string from, Action<bool>? onClose = null, Action? onError = null, float time = 7)
    {
        Analyzer.AD.Reward.Call(from);
        // Only an unfinished request blocks a new one; a finished one may stay in the field. The
        // refused caller leaves the running request and its callbacks untouched.
        if (_rewardAdRequest is { IsOver: false })
        {
            onError?.Invoke();
            return;
        }
        var request = _rewardAdRequest = new RewardAdRequest(from, onClose, onError);
        // A ready ad is shown without the loading window. Otherwise the window gets the waiting
        // time and the request's Show; if it can't be opened, Show is called here, or the request
        // would be left waiting for a window that isn't there.
        if (_isAdRewardReady || UIManager.OpenUI<AdLoadingUI>(time, (Action)request.Show) is null)
            request.Show();
    }

    public static void ShowBannerAd() => new BannerPlacement(GameAdID.BannerGame).ShowAd();

    public static void HideBannerAd()
    {
        GameAdManager.RemoveNotify(GameAdID.BannerGame);
        GameAdManager.CloseBannerAd(GameAdID.BannerGame);
    }

    public static void ShowInterstitialAd() => new InterstitialPlacement(GameAdID.InterstitialGame).ShowAd();

    public static void SendEvent(string eventName, string key, string value = "null")
    {
        if (string.IsNullOrWhiteSpace(value))
            value = "null";
        if (OrvoConfigure.IsDebugMode)
            OLogger.OInfo($"Firebase: {eventName} - {key} - {value}\n");
        AnalyticsManager.LogEvent(eventName, key, value);
    }

    public static void SendEventAEO_Af(string eventName, Dictionary<string, object>? eventValues = null) =>
        AnalyticsManager.LogEvent(eventName, eventValues, AnalyticsPlatform.AppsFlyer);

    public static void SendEventAEO_Fb(
        string eventName, double valueToSum, Dictionary<string, string>? eventValues = null) =>
        AnalyticsManager.LogEventAEO(eventName, valueToSum, eventValues, AnalyticsPlatform.Facebook);

    public static void SetUserProperty(string key, string value) => AnalyticsManager.SetUserProperty(key, value);

    public static void SetUserId(string uid) => AnalyticsManager.SetUserId(uid);

    /// <summary>
    /// After this IsCanShowAdReward says no until Tick has counted a whole interval, if that is
    /// above 0.
    /// </summary>
    internal static void RestartRewardAdTime() => _rewardAdTime = 0;

    private static void ReportAbTestTag()
    {
        // The tag comes in two pieces because one user property can't hold a long one. Only
        // Firebase gets them, while the group id and the language go to all platforms.
        var (tag, tagPlus) = (GameABTest.GetTag(), GameABTest.GetTagPlus());
        GameAnalytics.SetUserProperty(UserProperties.ABTEST_GOURP_ID, GameABTest.GetId(), AnalyticsPlatform.All);
        GameAnalytics.SetUserProperty(UserProperties.ABTEST_LANGUAGE, LocalHelper.GetLanguage(), AnalyticsPlatform.All);
        OLogger.OInfo($"Add firebase property: {tag} / {tagPlus}");
        GameAnalytics.SetUserProperty(UserProperties.AB_TEST_TAG_KEY, tag, AnalyticsPlatform.Firebase);
        GameAnalytics.SetUserProperty(UserProperties.AB_TEST_TAG_PLUS_KEY, tagPlus, AnalyticsPlatform.Firebase);
        var ads = QuarnAd.Get();
        SetUserProperty(UserProperties.ADS_AB_TEST, $"placement_{ads.GetConfigName()}_{ads.GetConfigVersion()}");
    }

    /// <summary>
    /// Sends readiness and waiting time combined, so listeners hear the same answer that
    /// IsCanShowAdReward gives.
    /// </summary>
    private static void SendAdState() => EventManager.SendGuarded(new AdRewardStateChangeEvent(IsCanShowAdReward()));
}
