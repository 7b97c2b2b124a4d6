/*
 * Breaks off reward ads by restarting or by looking away, and checks that an earned reward is kept
 * and an unearned one is not paid. The two constants pick the moment of the break. Most tests
 * offer ads, start one through the game's own widgets, wait, restart the player and then read the
 * world again; the music test calls the ad directly and counts its callbacks.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Ads;

/// <summary>What an ad has earned is kept, whenever the player leaves.</summary>
public sealed class InterruptedAdTests : PlayTest
{
    /// <summary>
    /// One second in, nothing has been earned yet; at 4.3 the reward is earned although the ad is
    /// still open.
    /// </summary>
    private const float Middle = 1;
    private const float Applause = 4.3f;

    private static bool IsMusicMuted =>
        Host.Sound.Create("event:/music/" + Configure.Audio.Bg.HomeUri.AssetName).Gain == 0;

    [Theory]
    [InlineData(Middle, 0)]
    [InlineData(Applause, 2)]
    public void TheDailyGiftIsDoubledOrStillToBeHad(float seconds, int gifts)
    {
        var gift = DailySystem.GetDailyReward(0);
        var before = Count(gift);
        Player.OfferAds();
        Player.Tap("NavigationUI/Folder/Content/DailyReward");
        Player.Tap("DailyRewardUI/Dialog/Rewards/Reward0");
        Player.Tap("DailyRewardConfirmUI/Dialog/AdButton");
        Player.Wait(seconds);
        Player.Restart();
        // Both halves must agree: no gifts goes with a reward that can still be claimed (0, true),
        // two gifts with one that is used up (2, false).
        Assert.Equal((gifts, gifts == 0), (Count(gift) - before, HomeManager.DailySys.IsDailyRewardCanClaim()));
    }

    [Fact]
    public void ADriftingGiftIsKept()
    {
        Player.OfferAds();
        WorldFactory.CreateFloatingAd(MatrixUtil.TileIndexToWorldPos(Stage.Lawn(Player))).OnClick();
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Wait(Applause);
        Player.Restart();
        Assert.Equal(1, Count(Configure.Home.FLOATING_AD_ELEMENT_ID));
    }

    [Fact]
    public void ASleeperIsAwake()
    {
        Player.OfferAds();
        var at = Stage.Lawn(Player);
        PlayerManager.GetLevelInfo().LatestLevelIndex = 1;
        Stage.Put(1600101, at);
        Stage.World.BuildSys.HouseContainer.FindSleepHouse()!.ApplySleep(Stage.Hatch(1012, at), true);
        Player.Tap("WorldHouseUI/ButtonAdReward");
        Player.Tap("WorldHouseSpeedUI/Dialog/Content/RecoverFirst/AdButton");
        Player.Wait(Applause);
        Player.Restart();
        Player.Wait(1);
        Assert.False(Assert.Single(Stage.Workers).Work.IsSleeping);
    }

    /// <summary>
    /// The values after the first fill the params array, so the first row expects one true answer
    /// and the second, with a restart, expects none.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true)]
    public void MusicThatWasOffIsOffAgain(bool isRestarted, params bool[] expected)
    {
        var (answers, errors) = (new List<bool>(), 0);
        Host.Preferences.Set(PlayerPrefsKey.KeyMusic, 0);
        AudioManager.MuteAllMusic(true);
        Player.OfferAds();
        GameSDKManager.ShowRewardAd("test", answers.Add, () => errors++);
        Player.Wait(Middle);
        Player.LookAway(3600);
        Assert.False(IsMusicMuted);
        // This restarts the game within the same run, so the callbacks above can still add to
        // answers and errors.
        if (isRestarted)
            OrvoManager.Restart();
        Player.Wait(8);

        Assert.Equal(expected, answers);
        // Exactly one callback may come: an answer without the restart (1 + 0), an error with it
        // (0 + 1). The music, heard during the ad, must be muted again.
        Assert.Equal((1, true), (answers.Count + errors, IsMusicMuted));
    }

    /// <summary>
    /// An id that is absent from the census counts as 0.
    /// </summary>
    private static int Count(int id) => Stage.Census(HomeManager.GetWorldInfo()).GetValueOrDefault(id);
}
