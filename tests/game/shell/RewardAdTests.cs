using GameSDK;
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame.UI;

namespace OrvoGame.Tests.Shell;

public sealed class RewardAdTests : ShellTest, IDisposable
{
    private readonly AdService _ads = new();
    private readonly List<string> _answers = [];

    public RewardAdTests()
    {
        GameAdManager.Service = _ads;
        Begin();
        Step(3);
        Host.Preferences.Set("setting_music", 0);
        SoundSettings.Apply();
    }

    public void Dispose() => GameAdManager.Service = new NoAds();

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
            _ads.Listener!.OnRewardedVideoCompleted("");
        _ads.Listener!.OnADClose("");
        _ads.Listener!.OnADClose("");

        Assert.Equal(["second: none", $"first: {isWatched}"], _answers);
        Assert.True(IsMusicMuted);
        Step(6);
        Assert.True(GameSDKManager.IsAdRewardReady());
        Assert.False(GameSDKManager.IsCanShowAdReward());
        Step(175);
        Assert.True(GameSDKManager.IsCanShowAdReward());
    }

    [Fact]
    public void ARefusedShowIsAnsweredToo()
    {
        MakeReady();
        _ads.IsRefusing = true;
        Ask("first");
        Assert.Equal(["first: none"], _answers);
        Assert.True(IsMusicMuted);
    }

    [Theory]
    [InlineData(false, "first: none")]
    [InlineData(true, "first: True")]
    public void AnAdThatNeverEndsIsAnsweredAndStandsInNobodysWay(bool isWatched, string answer)
    {
        MakeReady();
        Ask("first");
        if (isWatched)
            _ads.Listener!.OnRewardedVideoCompleted("");
        Step(181);
        Assert.Equal([answer], _answers);
        Assert.True(IsMusicMuted);

        Ask("second");
        _ads.Listener!.OnADClose("");

        Assert.Equal([answer, "second: False"], _answers);
    }

    [Fact]
    public void ARestartAnswersWhoeverWatchesAnAd()
    {
        var answers = new List<(bool IsEarned, bool IsPlaying)>();
        MakeReady();
        GameSDKManager.ShowRewardAd("test", isEarned => answers.Add((isEarned, IsPlaying)));
        _ads.Listener!.OnRewardedVideoCompleted("");
        OrvoManager.Restart();
        Step(3);
        _ads.Listener!.OnADClose("");
        Assert.Equal([(true, true)], answers);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverWaitsForAnAdIsAnsweredInTheEnd(bool isCancelled)
    {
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

    private static bool IsMusicMuted => Host.Sound.Create("event:/music/" + Configure.Audio.Bg.HomeUri.AssetName).Gain == 0;

    private void MakeReady()
    {
        _ads.IsReady = true;
        Step(5.1f);
        Assert.True(GameSDKManager.IsCanShowAdReward());
    }

    private void Ask(string who) =>
        GameSDKManager.ShowRewardAd("test", isEarned => _answers.Add($"{who}: {isEarned}"), () => _answers.Add($"{who}: none"));

    private sealed class AdService : IAdService
    {
        public bool IsReady { get; set; }

        public bool IsRefusing { get; set; }

        public IADListener? Listener { get; private set; }

        public void IsValid(string placementId, Action<bool> callback) => callback(IsReady);

        public bool Show(string placementId, IADListener listener)
        {
            Listener = listener;
            if (IsRefusing)
                listener.OnError("", "sold out");
            return !IsRefusing;
        }
    }
}
