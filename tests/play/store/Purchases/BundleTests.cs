/*
 * Buys bundles from a window, a pedlar and the event's entry in the camp, and checks where the
 * goods go and when an offer ends. Tests open a bundle, tap its price button and give the store's
 * answer with AnswerStore, which stands between the tap and any delivery. Results are read from
 * the gems, the orbs in a world and the purchase counts of BundleSys.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Purchases;

public sealed class BundleTests() : PurchaseTest(new TestPlayer(isOnline: true))
{
    private const string Entry = "NavigationUI/TopRightPanel/SeasonBundle/SeasonBundle";
    private const int Pedlar = 3505028;
    private const string PriceButton = "BundleUI/Dialog/Button/PriceButton";

    [Fact]
    public void ABundleCanBeBoughtAfterANoAndCountsForGood()
    {
        var gems = Gems;
        MiscHelper.OpenBundleUI(1001);
        Assert.False(Stage.World.IsPause());
        // The refusal comes first: the window has to stay open after it, or the second tap would
        // find no price button.
        foreach (var yes in new[] { false, true })
        {
            Player.Tap(PriceButton);
            Player.AnswerStore(yes);
        }
        Player.WaitUntil(static () => !Widgets.IsShown("BundleUI"));
        // The restart makes the checks below read what was kept, not what was only in memory.
        Player.Restart();

        Assert.Equal(gems + 150, Gems);
        Assert.Equal([1084, 3000301, 7001300], InOrbs(HomeManager.GetWorldInfo()));
        Assert.False(PlayerManager.BundleSys.CanBuyBundle(1001));
    }

    [Fact]
    public void APedlarSellsHisBundleAndGoes()
    {
        var tile = Stage.Lawn(Player);
        Stage.Put(Pedlar, tile);
        Player.Wait(1);
        Player.Tap(tile);
        Player.Tap(PriceButton);
        Assert.True(Widgets.IsShown("BundleUI/Dialog/Content/TalkContent/Time"));
        Player.AnswerStore(true);

        // After the sale the tile is empty, which reads as id 0, and the purchase counts for
        // bundle 1016.
        Assert.Equal((0, 1), (Stage.IdAt(tile), PlayerManager.BundleSys.GetBuyCount(1016)));
    }

    [Fact]
    public void APedlarWhoSoldNothingLeavesAHamper()
    {
        var tile = Stage.Lawn(Player);
        Stage.Put(Pedlar, tile).Info.ClickRemain = 2;
        Player.Wait(4);
        // Without a sale the tile is not left at 0 but holds 3000301, an id that is also among the
        // goods of bundle 1001.
        Assert.Equal(3000301, Stage.IdAt(tile));
    }

    [Theory]
    [InlineData(3, "Time")]
    [InlineData(2, "Talk")]
    public void AnOfferEndsWithItsTimeShownOrNot(long shownFrom, string shown)
    {
        MiscHelper.OpenBundleUI(1002, 3, shownFrom);
        Player.Wait(1.5f);
        Assert.True(Widgets.IsShown("BundleUI/Dialog/Content/TalkContent/" + shown));
        // The offer lasts 3 and 1.5 have passed, so about 1.5 remain; a limit of 2 leaves a little
        // slack.
        Player.WaitUntil(static () => !Widgets.IsShown("BundleUI"), 2);
    }

    [Fact]
    public void TheEventsBundleIsOfferedInTheCampUntilItIsBoughtOutAndGoesToBothIslands()
    {
        Stage.Activity(Player);
        var activities = PlayerManager.ActivitySys;
        var bundle = ConfigManager.Bundle[activities.Offer.GetSeasonBundleID()]!;
        Host.Preferences.Set(PlayerPrefsKey.BundleId, bundle.ID);
        PlayerManager.GetActivityInfo().MissionProgress = 1;
        // The entry is tapped in the camp, so the island has to be left and home entered first.
        activities.Island.LeaveActivity();
        HomeManager.EnterHome();
        // The entry must still be there before each purchase up to BuyTimes, and be gone after the
        // last.
        for (var i = 0; i < bundle.BuyTimes; i++)
        {
            Player.Tap(Entry);
            Assert.True(Widgets.IsShown(Entry + "/eff_season_bundle"));
            Player.Tap(PriceButton);
            Player.AnswerStore(true);
            Player.WaitUntil(static () => !Widgets.IsShown("BundleUI"));
        }

        var gifts = bundle.RewardsList!;
        Assert.False(Widgets.IsShown(Entry));
        // One purchase feeds two worlds: places 0 and 2 of the rewards go to the island's orbs, 4
        // and 6 to the camp's.
        Assert.Equal([gifts[0], gifts[2]], InOrbs(PlayerManager.GetActivityInfo().WorldInfo));
        Assert.Equal([gifts[4], gifts[6]], InOrbs(HomeManager.GetWorldInfo()));
    }
}
