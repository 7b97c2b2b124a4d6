/*
 * Plays through the energy tip on the level map and the dialog it opens, where gems or a watched
 * ad give energy back. The tests share TapTipWith, which brings the player down to a chosen
 * amount, enters the map and taps the tip; gems and ads are therefore set up before it is called.
 * What comes of it is read from the widgets and from PlayerManager.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests;

public sealed class EnergyTests : PlayTest
{
    private const string Offer = "GetUserPowerUI/Dialog/Content";
    private const string Power = "PowerTip/BgImage/Content/PowerContent/PowerText";

    private static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    [Theory]
    [InlineData(18, "30", 0)]
    [InlineData(17, "12", 17)]
    public void GemsFillItUp(int gems, string power, int gemsLeft)
    {
        // Spends the difference, so that exactly the wanted gems remain. The refill costs a gem
        // for each missing point: 30 - 12 = 18, which 17 gems can't pay, so both numbers stay as
        // they are.
        PlayerManager.CostCurrency(CurrencyType.Gem, Gems - gems);
        TapTipWith(12);
        Assert.False(Widgets.IsShown($"{Offer}/RecoverEnergyByAd") || Widgets.IsShown("AdRewardPanel"));
        Assert.Equal("18", Widgets.Text($"{Offer}/RefillEnergy/BuyButton/BuyText"));
        Player.Tap($"{Offer}/RefillEnergy/BuyButton");
        Assert.Equal((power, gemsLeft), (Widgets.Text(Power), Gems));
    }

    [Theory]
    [InlineData(true, "13")]
    [InlineData(false, "12")]
    public void AnAdThatIsWatchedGivesAPoint(bool isWatched, string power)
    {
        Player.OfferAds();
        TapTipWith(12);
        Assert.True(Widgets.IsShown("AdRewardPanel"));
        Player.Tap($"{Offer}/RecoverEnergyByAd/AdButton");
        Player.WatchAd(isWatched);
        Player.Wait(1);
        Assert.Equal(power, Widgets.Text(Power));
        Assert.False(Widgets.IsShown("GetUserPowerUI"));
    }

    [Theory]
    [InlineData(1, true, true)]
    [InlineData(1, false, true)]
    [InlineData(2, true, false)]
    public void WithHardlyAnyLeftTheWayHomeIsOffered(int power, bool byButton, bool isOffered)
    {
        TapTipWith(power);
        if (byButton)
            Player.Tap("GetUserPowerUI/Dialog/CloseButton");
        else
            Player.Type(Key.Escape);
        Assert.Equal(isOffered, Widgets.IsShown("ReturnCampUI"));
        if (!isOffered)
            return;
        Player.Tap("ReturnCampUI/Dialog/ConfirmButton");
        Player.WaitUntil(WorldHelper.IsCampWorld);
    }

    [Fact]
    public void WhatHasComeBackByItselfIsNotPaidFor()
    {
        var period = ConfigManager.CoreData.userPowerTime;
        TapTipWith(28);
        Player.LookAway(period);
        // After one period 28 has become 29, so the price is down to 30 - 29 = 1. After the second
        // nothing is missing, and the dialog has to close by itself.
        Assert.Equal("1", Widgets.Text($"{Offer}/RefillEnergy/BuyButton/BuyText"));
        Player.LookAway(period);
        Player.Wait(1);
        Assert.False(Widgets.IsShown("GetUserPowerUI") || Widgets.IsShown("PowerTip/BgImage/Content/InfoContent"));
        Player.Tap("PowerTip/BgImage");
        Assert.Equal("30", Widgets.Text("UserPowerFullUI/Dialog/BgImage/PowerText"));
    }

    private void TapTipWith(int power)
    {
        // Takes a target, not an amount to spend: from 30, a call with 12 spends 18.
        HomeManager.CostUserPower(HomeManager.GetUserPower() - power);
        Stage.LevelMap(Player);
        Player.Tap("PowerTip/BgImage");
    }
}
