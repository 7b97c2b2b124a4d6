/*
 * Checks the red dots with and without a number, and what a tap on something locked or unexplained
 * says. Each test first sets the balance or state that decides, through the managers or the
 * player's data, and then reads the widgets. The shop's number must follow without a frame in
 * between.
 */
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Hud;

public sealed class RedNumberTests : PlayTest
{
    private const string Shop = "NavigationUI/NavShop/RedDot";
    private const string Light = "MissionKeyUI/Dragon";
    private const string Box = "MessageBoxUI/Dialog";

    [Fact]
    public void TheShopCountsWhatCanBeOpenedOrBoughtNow()
    {
        // With every balance at zero nothing can be bought, so the dot has to be gone before the
        // counting begins.
        foreach (var currency in Enum.GetValues<CurrencyType>())
            PlayerManager.CostCurrency(currency, PlayerManager.GetCurrency(currency));
        Assert.False(Widgets.IsShown(Shop));

        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 10);
        Assert.Equal("1", Widgets.Text(Shop + "/NumText"));
        HomeManager.AddStarCount(20, Configure.Key.From.mission);
        // Ten coins make one thing possible, and the twenty stars add two more.
        Assert.Equal("3", Widgets.Text(Shop + "/NumText"));
    }

    [Fact]
    public void WhatIsLockedAnswersATapWithWhenItOpens()
    {
        PlayerManager.GetInfo().InstructionData.SetShopState(2, false);
        Player.Tap("NavigationUI/NavShop");
        Player.Tap("ShopUI/Content/TreasureUI/TitleButton");
        // The toast must carry the text with 3 filled in.
        Assert.Equal(Lang.Get(701, 3), Widgets.Text("ToastUI/Value"));
    }

    [Fact]
    public void LightIsExplainedAndHasNoNumberThoughAnAreaIsReady()
    {
        // Exactly as much is added as the next area asks for.
        HomeManager.AddDragonPower(HomeManager.GetNextFogChunk()!.GetUnlockDragon());
        // Without this check a missing dot would prove nothing, as the area might simply not be
        // ready.
        Assert.True(HomeManager.GetNextFogChunk()!.IsReady);
        Assert.False(Widgets.IsShown(Light + "/RedDot"));

        Player.Tap(Light);
        Assert.Equal(
            (Lang.Get(747), Lang.Get(748), Lang.Get(749)),
            (Widgets.Text(Box + "/Name/NameText"), Widgets.Text(Box + "/Desc/Text"),
                Widgets.Text(Box + "/Button/Button1/TitleText")));
    }
}
