/*
 * Shows the practice ad by itself, then the places in the game that offer an ad for a reward. Each
 * offer shot calls OfferAds, brings up its own window, and leaves the rest to Watch, which
 * pictures the offer, taps its button and watches the ad.
 */
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.World;
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>The practice ad, and every place that offers one.</summary>
public sealed class AdShots : GameShots
{
    public void PracticeAdUI()
    {
        GameSDKManager.ShowRewardAd("test");
        Player.Wait(1);
        Snap("waiting");
        // Ads are offered only after the first picture, since that one shows the request still
        // waiting.
        Player.OfferAds();
        Player.Wait(1.9f);
        Snap("playing");
        Player.Wait(2.5f);
    }

    public void AdForASleeper()
    {
        Player.OfferAds();
        var at = Stage.Lawn(Player);
        LevelManager.Info.LatestLevelIndex = 1;
        Stage.Put(1600101, at);
        // The house has to stand on the lawn by now, or there would be none to find for the
        // sleeper.
        Stage.World.BuildSys.HouseContainer.FindSleepHouse()!.ApplySleep(Stage.Hatch(1012, at), true);
        Player.Wait(1.5f);
        Snap("house");
        Player.Tap("WorldHouseUI/ButtonAdReward");
        Watch("WorldHouseSpeedUI/Dialog/Content/RecoverFirst/AdButton");
    }

    public void AdForTheDailyGift()
    {
        Player.OfferAds();
        Player.Tap("NavigationUI/Folder/Content/DailyReward");
        Player.Tap("DailyRewardUI/Dialog/Rewards/Reward0");
        Watch("DailyRewardConfirmUI/Dialog/AdButton");
    }

    public void AdForEnergy()
    {
        Player.OfferAds();
        // Power is spent first, so that the window has some to give back.
        HomeManager.CostUserPower(18);
        Player.Tap("NavLevel");
        Player.Wait(2);
        Snap("map");
        Player.Tap("PowerTip/BgImage");
        Watch("GetUserPowerUI/Dialog/Content/RecoverEnergyByAd/AdButton");
    }

    public void AdForADriftingGift()
    {
        Player.OfferAds();
        var gift = WorldFactory.CreateFloatingAd(MatrixUtil.TileIndexToWorldPos(Stage.Lawn(Player)));
        // Clicked directly instead of tapped. The message box it opens outlives the gift, so the
        // gift can go before Watch taps the box.
        gift.OnClick();
        gift.Dispose();
        Watch("MessageBoxUI/Dialog/Button/Button1");
    }

    private void Watch(string button)
    {
        Player.Wait(1);
        Snap("offer");
        Player.Tap(button);
        Player.WatchAd();
        Player.Wait(0.1f);
    }
}
