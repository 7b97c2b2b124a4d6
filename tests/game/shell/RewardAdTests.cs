/*
 * Checks that a request for a rewarded ad gets one answer, however the ad ends. The constructor
 * starts the game with a scripted ad library and clears the tutorial out of the way. MakeReady
 * then waits until an ad may be shown, Ask makes a request and Say plays the library's messages
 * back, one frame each. Ask writes both outcomes to _answers: True or False from the first
 * callback, none from the second.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.Tests.Shell;

public sealed class RewardAdTests : ShellTest
{
    private readonly ScriptedAds _ads = new();
    private readonly List<string> _answers = [];

    public RewardAdTests()
    {
        Begin();
        _ads.Install();
        Step(3);
        PlayerManager.GetGuideData().OpenGuide = false;
        UIManager.CloseUI<TalkUI>();
        Host.Preferences.Set("setting_music", 0);
        SettingSystem.ApplySound();
    }

    /// <summary>
    /// The second request comes while the first is open and is refused at once. The first earns its
    /// reward only if OnRewardedVideoCompleted came before the close, and the repeated close adds
    /// nothing. After 6 seconds an ad is ready but not yet allowed; after 181 it is.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EverybodyWhoAsksHasOneAnswer(bool isWatched)
    {
        MakeReady();
        Ask("first");
        Assert.False(IsMusicMuted);
        Ask("second");
        Assert.Equal(["second: none"], _answers);

        if (isWatched)
            Say("OnRewardedVideoCompleted");
        Say("OnADClose");
        Say("OnADClose");

        Assert.Equal(["second: none", $"first: {isWatched}"], _answers);
        Assert.True(IsMusicMuted);
        Step(6);
        Assert.True(GameSDKManager.IsAdRewardReady());
        Assert.False(GameSDKManager.IsCanShowAdReward());
        Step(175);
        Assert.True(GameSDKManager.IsCanShowAdReward());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AShowThatIsRefusedOrFailsIsAnsweredToo(bool isBegun)
    {
        MakeReady();
        // In the false case readiness is withdrawn only after MakeReady has seen it, and the
        // bridge must then receive no show call.
        _ads.IsReady = isBegun;
        Ask("first");
        Assert.Equal(isBegun, Host.Bridge.Calls.Any(static call => call.Member == "show"));
        if (isBegun)
            Say("OnError", """{"platform":"net","code":"2110","msg":"ad show fail"}""");
        Assert.Equal(["first: none"], _answers);
        Assert.True(IsMusicMuted);
    }

    [Fact]
    public void AnErrorWhileAnAdIsShownCostsNobodyTheReward()
    {
        MakeReady();
        Ask("first");
        // This message makes the difference: an error before it ends the request, an error after
        // it is ignored and the close decides.
        Say("OnADShow");
        Say("OnError", """{"platform":"net","code":"1200","msg":"no fill"}""");
        Assert.Empty(_answers);
        Say("OnRewardedVideoCompleted");
        Say("OnADClose");
        Assert.Equal(["first: True"], _answers);
    }

    [Theory]
    [InlineData(false, "first: none")]
    [InlineData(true, "first: True")]
    public void AnAdThatNeverEndsIsAnsweredAndStandsInNobodysWay(bool isWatched, string answer)
    {
        MakeReady();
        Ask("first");
        if (isWatched)
            Say("OnRewardedVideoCompleted");
        // After 181 seconds without a close the request is given up, but a reward already earned
        // still counts. The next request then goes through, and its close without a completed
        // video gives False.
        Step(181);
        Assert.Equal([answer], _answers);
        Assert.True(IsMusicMuted);

        Ask("second");
        Say("OnADClose");

        Assert.Equal([answer, "second: False"], _answers);
    }

    [Fact]
    public void ARestartAnswersWhoeverWatchesAnAd()
    {
        var answers = new List<(bool IsEarned, bool IsPlaying)>();
        MakeReady();
        // IsPlaying is noted inside the callback, because the answer has to come while the main
        // state still exists, before the restart takes it down. The late close must add no second
        // answer.
        GameSDKManager.ShowRewardAd("test", isEarned => answers.Add((isEarned, IsPlaying)));
        Say("OnRewardedVideoCompleted");
        OrvoManager.Restart();
        Step(3);
        Say("OnADClose");
        Assert.Equal([(true, true)], answers);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverWaitsForAnAdIsAnsweredInTheEnd(bool isCancelled)
    {
        // Without MakeReady no ad is at hand, so the loading window opens. It closes on Escape, or
        // by itself within about 7 seconds of the request.
        Ask("first");
        Step(1);
        Assert.True(UIManager.IsOpened<AdLoadingUI>());
        Assert.Empty(_answers);
        if (isCancelled)
            Press(Key.Escape);
        else
            Step(6.1f);
        Assert.False(UIManager.IsOpened<AdLoadingUI>());
        Assert.Equal(["first: none"], _answers);
        Step(10);
        Assert.Single(_answers);
    }

    private static bool IsMusicMuted =>
        Host.Sound.Create("event:/music/" + Configure.Audio.Bg.HomeUri.AssetName).Gain == 0;

    private static void Say(string message, string text = "net")
    {
        Host.Bridge.Send("EventCallback_reward_game", message, text);
        Step();
    }

    private void MakeReady()
    {
        _ads.IsReady = true;
        Step(5.1f);
        Assert.True(GameSDKManager.IsCanShowAdReward());
    }

    private void Ask(string who) => GameSDKManager.ShowRewardAd(
        "test", isEarned => _answers.Add($"{who}: {isEarned}"), () => _answers.Add($"{who}: none"));
}
