/*
 * Runs the practice ad through its outcomes: not on offer, left early, left after earning, cut off
 * by a restart, and watched or refused from a drifting gift or a mission. OfferAds has to come
 * before an ad can be shown. What the game reports is gathered in one list of answers, which tests
 * compare as a whole, so a missing, extra or misplaced answer fails them.
 */
using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Ads;

public sealed class PracticeAdTests : PlayTest
{
    private const int ToAnAd = 5;

    /// <summary>
    /// xUnit makes a new instance for each test case, so the list starts empty every time.
    /// </summary>
    private readonly List<bool> _answers = [];

    [Fact]
    public void InPlayNoneIsEverReadyAndARequestEndsInItsToast()
    {
        // OfferAds is left out on purpose here: the request ends in a toast and the callback is
        // not called at all.
        Player.Wait(11);
        Assert.False(GameSDKManager.IsAdRewardReady());
        GameSDKManager.ShowRewardAd("test", _answers.Add);
        Player.WaitUntil(static () => Widgets.IsShown("ToastUI"));
        Assert.Equal(Lang.Get(437), Widgets.Text("ToastUI/Value"));
        Assert.Empty(_answers);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(4.3f, true)]
    public void TheBackKeyLeavesItAndKeepsWhatIsEarned(float seconds, bool isEarned)
    {
        Player.OfferAds();
        GameSDKManager.ShowRewardAd("test", _answers.Add);
        Player.Wait(seconds);
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal([isEarned], _answers);

        // A second ad shows that leaving the first did not block later ones; its answer is added
        // behind the first, as in [false, true].
        GameSDKManager.ShowRewardAd("test", _answers.Add);
        Player.WaitUntil(static () => Widgets.IsShown("PracticeAdUI"));
        Player.WatchAd();
        Assert.Equal([isEarned, true], _answers);
    }

    [Fact]
    public void AfterARestartInItsMiddleTheNextOnePlays()
    {
        Player.OfferAds();
        GameSDKManager.ShowRewardAd("test", _answers.Add);
        Player.Wait(1);
        OrvoManager.Restart();
        // The ad may be ready while the loader still covers the screen, so both are awaited.
        Player.WaitUntil(static () => GameSDKManager.IsCanShowAdReward() && !Widgets.IsShown("LoaderUI"));

        GameSDKManager.ShowRewardAd("test", _answers.Add);
        Player.WatchAd();
        // A single true means that the ad cut off by the restart gave no answer through its
        // callback.
        Assert.Equal([true], _answers);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void ADriftingGiftIsHadForIt(bool isWatched, int gifts)
    {
        Player.OfferAds();
        var at = Stage.Lawn(Player);
        WorldFactory.CreateFloatingAd(MatrixUtil.TileIndexToWorldPos(at)).OnClick();
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.WatchAd(isWatched);
        Player.Wait(1);
        Assert.Equal(gifts, Stage.TilesOf(Configure.Home.FLOATING_AD_ELEMENT_ID).Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMissionLeadsToItAndHearsHowItWent(bool isWatched)
    {
        Player.OfferAds();
        // The mission starts the ad itself and takes no callback from the test, so the outcome is
        // heard through the event.
        EventManager.Register<WatchAdsEvent>(evt => _answers.Add(evt.IsReward));
        Assert.True(MissionGuideHelper.JumpToTarget(ToAnAd, "test"));
        Player.WatchAd(isWatched);
        Assert.Equal([isWatched], _answers);
    }
}
