/*
 * Plays the sign-in gifts, a round of 14 days from which one gift can be claimed per day. The
 * tests go through the entry, the cell of the day and the confirm window, or call
 * DailyRewardDataHandler directly, and then read the gifts from the loot orbs. The entry is shown
 * only while a gift is due, so it also tells whether the game has noticed a new day.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using OrvoGame.UI.Home.DailyReward;

namespace Tolvan.Play.Tests.Dailies;

public sealed class SignInTests : PlayTest
{
    private const string Entry = "NavigationUI/Folder/Content/DailyReward";
    private const string Cell = "DailyRewardUI/Dialog/Rewards/Reward";
    private const string Gift = "DailyRewardConfirmUI/Dialog";
    private const int Day = 86400;

    private static int[] Gifts => [.. HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList
        .SelectMany(static orb => orb.ItemList).Select(static item => item.ID)];

    /// <summary>
    /// After 20 claims the second round stands at cell 20 - 14 = 6. That cell shows an image there,
    /// but not in the first round after 6 claims.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(6, 6, true)]
    [InlineData(13, 13, true)]
    [InlineData(20, 6, false)]
    public void TheNextDayOfTheRoundIsClaimedOnce(int claimed, int cell, bool isLive)
    {
        HomeManager.GetDailyInfo().RewardInfo.ClaimedDayCount = claimed;
        Player.Tap(Entry);
        Assert.Equal(cell, Enumerable.Range(0, 14).Count(static day => Widgets.IsShown($"{Cell}{day}/Claimed")));
        Player.Tap(Cell + cell);
        Assert.Equal(!isLive, Widgets.IsShown(Gift + "/Reward/Image"));
        Assert.False(Widgets.IsShown(Gift + "/AdButton"));
        Player.Tap(Gift + "/ClaimButton");
        Player.Wait(0.5f);

        // The same day gives no second gift, whether asked for through the window or directly.
        Assert.False(DailyRewardDataHandler.ClaimReward(false));
        Assert.Equal([DailySystem.GetDailyReward(cell)], Gifts);
        Assert.False(Widgets.IsShown("DailyRewardUI") || Widgets.IsShown(Entry));
    }

    [Fact]
    public void OnlyALaterDayBringsTheNextGift()
    {
        DailyRewardDataHandler.ClaimReward(false);
        // Going back and returning to the day of the claim must not count as a new day.
        Player.Restart(-3 * Day);
        Assert.False(Widgets.IsShown(Entry));
        Player.Restart(3 * Day);
        Assert.False(Widgets.IsShown(Entry));

        Player.Clock.UtcNow = Player.Clock.UtcNow.Date.AddDays(1);
        PlayerManager.ArchiveSys.SaveArchive(); // must not use up the change of day
        Player.Wait(1.1f);
        Assert.True(Widgets.IsShown(Entry));

        // The gift of the day before was left unclaimed, and a week has gone by since. The round
        // goes on with gift 1, because it counts claims and not days.
        Player.Restart(7 * Day);
        Assert.True(DailyRewardDataHandler.ClaimReward(false));
        Assert.Equal([DailySystem.GetDailyReward(0), DailySystem.GetDailyReward(1)], Gifts);
    }

    /// <summary>
    /// A watched ad pays the gift twice. One broken off pays nothing and leaves the claim button,
    /// so the gift is not lost.
    /// </summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void AnAdDoublesTheGiftWhenItIsWatched(bool isWatched, int count)
    {
        Player.Tap(Entry);
        Player.Tap(Cell + 0);
        // Ads become available only after the window is open, so its button has to appear there.
        Player.OfferAds();
        Player.Tap(Gift + "/AdButton");
        Player.WatchAd(isWatched);
        Player.Wait(1);

        Assert.Equal(Enumerable.Repeat(DailySystem.GetDailyReward(0), count), Gifts);
        Assert.Equal(!isWatched, Widgets.IsShown(Gift + "/ClaimButton"));
    }

    [Fact]
    public void AWorkerWithoutATemplateIsShownByItsIcon()
    {
        UIManager.OpenUI<DailyRewardConfirmUI>(1023, (Action<bool>)(static _ => { }), 6);
        Player.Wait(0.5f);

        Assert.Equal("icon_npc_1023", Widgets.Get(Gift + "/Reward/Image").Get<Image>()!.Sprite!.Name);
    }
}
