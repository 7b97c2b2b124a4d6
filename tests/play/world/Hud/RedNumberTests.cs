using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Hud;

public sealed class RedNumberTests : PlayTest
{
    private const string Shop = "NavigationUI/NavShop/RedDot";
    private const string Light = "MissionKeyUI/Dragon";

    [Fact]
    public void TheShopCountsWhatWasEarnedAndNotWhatCouldBeBought()
    {
        foreach (var currency in Enum.GetValues<CurrencyType>())
            PlayerManager.AddCurrency(CurrencySourceType.Element, currency, 100_000);
        Assert.False(Widgets.IsShown(Shop));

        HomeManager.AddStarCount(20, Configure.Key.From.mission);
        Assert.Equal("2", Widgets.Text(Shop + "/NumText"));
    }

    [Fact]
    public void WhatIsLockedAnswersATapWithWhenItOpens()
    {
        PlayerManager.GetInfo().InstructionData.SetShopState(2, false);
        Player.Tap("NavigationUI/NavShop");
        Player.Tap("ShopUI/Content/TreasureUI/TitleButton");
        Assert.Equal(Lang.Get(701, 3), Widgets.Text("ToastUI/Value"));
    }

    [Fact]
    public void LightNamesTheNextAreaAndLeadsThereAndTellsWhenItIsReady()
    {
        var next = HomeManager.GetNextFogChunk()!;
        var missing = next.GetUnlockDragon() - HomeManager.GetDragonPower();
        Player.LookAt(next.BasePosition + new Vector2Int(6, 6));
        Player.Tap(Light);
        Player.Wait(0.4f);
        Assert.Contains($" {missing} to go", Widgets.Text("MessageBoxUI/Dialog/Desc/Text"));
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Wait(0.7f);
        Assert.Equal(next.BasePosition, Stage.World.GetScreenCenterTileIndex());
        Assert.False(Widgets.IsShown(Light + "/RedDot"));

        HomeManager.AddDragonPower(missing);
        Assert.Equal("1", Widgets.Text(Light + "/RedDot/NumText"));
        next.Unlock(false);
        Player.Step();
        Assert.False(Widgets.IsShown(Light + "/RedDot"));
    }
}
