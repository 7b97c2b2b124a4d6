using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Level;
using OrvoGame.UI;
using OrvoGame.UI.Home.Chain;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Unlock;

namespace Tolvan.Play.Tests.Albums;

public sealed class AlmanacTests : BuildingTest
{
    private const int Seed = 1001101;
    private const int Sprout = 1001201;
    private const int Willow = 1004101;
    private const string Entry = "NavigationUI/Folder/Content/Chain";

    private static ChainSystem Chains => HomeManager.ChainSys;

    [Fact]
    public void EveryMemberOfAChainHasARowThatPays()
    {
        var chains = ConfigManager.ChainDetail.GetLineList().Values;
        var members = ConfigManager.Element.GetKeyList().Concat(ConfigManager.Npc.GetKeyList())
            .Where(static id => (ConfigManager.Npc[id]?.ChainID ?? ConfigManager.Element[id]!.ChainID) != 0);
        Assert.Equal(
            members.Order(), chains.SelectMany(static chain => chain.DetailList!.Take(chain.ShowNumber)).Order());
        Assert.All(chains, static chain => Assert.Equal(chain.ShowNumber, chain.Reward!.Length));
    }

    [Fact]
    public void AFindIsAnnouncedOnceAndPaysOnce()
    {
        Stage.ReadAlmanac();
        Gems = 0;
        Stage.Put(Willow + 200, At(0, 0), At(1, 0), At(3, 0));
        Player.Wait(4);
        Player.Drag(At(3, 0), At(1, 0));
        Player.WaitUntil(static () => Widgets.IsShown("WorldNewItemText"));
        Assert.Equal(Lang.Get(515, WorldHelper.GetElementName(Willow + 300)), Widgets.Text("WorldNewItemText"));
        Player.Wait(4);
        Stage.Put(Willow + 300, At(-3, 0));
        Assert.False(Widgets.IsShown("WorldNewItemText"));
        Assert.Equal("2", Widgets.Text(Entry + "/RedDot/NumText"));

        Player.Tap(Entry);
        Assert.True(Stage.World.IsPause());
        Assert.True(Widgets.IsShown("ChainDetailItem4/Content/Lock/ReadyUnlock"));
        Assert.False(Widgets.IsShown("ChainDetailItem5/Content/Lock/ReadyUnlock"));
        Player.Tap("ChainDetailItem3/Content");
        Player.Tap("ChainDetailItem3/Content");
        Assert.Equal(
            WorldHelper.GetElementName(Willow + 300), Widgets.Text("ChainDetailItem3/Content/Unlock/NameText"));
        Player.Wait(2);
        Assert.Equal((2, "1"), (Gems, Widgets.Text("ChainKindItem1/RedDot/NumText")));

        Player.Tap("ChainUI/Detail/BackButton");
        Assert.Equal("1 / 9", Widgets.Text("ChainPageItem0_1/Item2/ChainText"));
        Assert.Equal("1", Widgets.Text("ChainPageItem0_1/Item2/RedDot/NumText"));
        Player.Tap("ChainPageItem0_1/Item2");
        Player.Tap("ChainDetailItem2/Content");
        Assert.False(Widgets.IsShown("ChainKindItem1/RedDot"));

        Player.Restart();
        Assert.Equal((3, false), (Gems, Widgets.IsShown(Entry + "/RedDot")));
        Player.Tap(Entry);
        Assert.True(Widgets.IsShown("ChainUI/Page"));
    }

    [Theory]
    [InlineData(Seed, 0)]
    [InlineData(1001901, 8)]
    [InlineData(1002001, 9)]
    public void TheStatusPanelOpensTheChainWithItsThingInView(int id, int index)
    {
        Stage.Put(id, At(0, 0));
        Player.Tap(At(0, 0));
        Player.Tap("WorldStatusUI/Content/ChainButton");
        Player.Tap($"ChainDetailItem{index}/Content");

        Assert.Equal(ChainUnlockState.Unlock, Chains.GetUnlockState(id));
        Assert.Equal(index, UIManager.FindUI<ChainUI>()!.WorldStatusChainClicked);
    }

    [Fact]
    public void ACardOpensItsChainAtTheFirstNewFindAndWaitsForTheTap()
    {
        Chains.SetUnlockState(Willow + 700, ChainUnlockState.New);
        Player.Tap(Entry);
        Player.Tap("ChainUI/Detail/BackButton");
        Player.Tap("ChainPageItem0_1/Item2");
        Player.Wait(3);
        Assert.Equal(ChainUnlockState.New, Chains.GetUnlockState(Willow + 700));
        Player.Tap("ChainDetailItem7/Content");
        Assert.Equal(ChainUnlockState.Unlock, Chains.GetUnlockState(Willow + 700));
    }

    [Fact]
    public void EscapeGoesOneStepBackAndTheCrossOut()
    {
        Player.Tap(Entry);
        Assert.True(Widgets.IsShown("ChainUI/Detail"));
        Escape();
        Assert.True(Widgets.IsShown("ChainUI/Page"));
        Escape();
        Assert.False(Widgets.IsShown("ChainUI"));

        Player.Tap(Entry);
        Assert.True(Widgets.IsShown("ChainUI/Detail"));
        Player.Tap("ChainUI/Name/CloseButton");
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("ChainUI"));

        void Escape()
        {
            Player.Type(Key.Escape);
            Player.Wait(0.5f);
        }
    }

    [Fact]
    public void ThePanelsButtonDoesNotComeUpUnderADoubleTap()
    {
        var seed = Stage.Put(Seed, At(0, 0));
        Player.Tap(At(0, 0));
        Player.Wait(0.3f);
        var button = Hands.PlaceOf(Widgets.Get("WorldStatusUI/Content/ChainButton"));
        Stage.Elements.SetFocusElement(null);
        var view = Hands.WorldAt(Hands.ScreenMiddle) + seed.Position - Hands.WorldAt(button);
        Stage.World.GetMap().MoveTo(new Vector3(view, 0), 0.1f);
        Player.Wait(1);

        Player.Tap(button);
        Assert.Equal(seed, Stage.Elements.GetFocusElement());
        Player.Tap(button);

        Assert.False(Widgets.IsShown("ChainUI"));
    }

    [Theory]
    [InlineData("Detail", "ChainDetailItem1/Content")]
    [InlineData("Page", "ChainPageItem0_1/Item1")]
    public void ADragThatBeginsOnAFindScrollsAndDoesNothingElse(string layer, string grip)
    {
        Stage.Hatch(1011, At(0, 0));
        Player.Tap(Entry);
        if (layer == "Page")
            Player.Tap("ChainKindItem4");
        var (from, waiting) = (Hands.PlaceOf(Widgets.Get(grip)), Chains.AnyStateIsReady());

        Player.Drag(from, from + new Vector2(0, 120), 20);
        Player.Wait(1);

        var list = Widgets.Get($"ChainUI/{layer}/LoopView").Get<ScrollView>()!;
        Assert.True(list.ContentPosition.Y > 100);
        Assert.Equal(waiting, Chains.AnyStateIsReady());
        Player.Wheel(Hands.ScreenMiddle, 50);
        Player.Wait(1);
        Assert.Equal(0, list.ContentPosition.Y, 1f);
    }

    [Fact]
    public void APageFollowsAWindowThatIsMadeWideAndNarrowAgain()
    {
        Player.Tap(Entry);
        Player.Tap("ChainKindItem4");
        var upright = Cards();
        Assert.Equal(2, upright.Count(card => card.Y == upright[0].Y));

        Player.Resize(1920, 1080);
        Player.Wait(0.5f);
        Assert.Equal(4, Cards().Count(static card => card.Y == Cards()[0].Y));
        var paper = Widgets.Get("ChainUI/Paper").Rect!.Size.X;
        Assert.All(Cards(), card => Assert.True(MathF.Abs(card.X) + 158 < paper / 2));
        Assert.InRange(Hands.PlaceOf(Widgets.Get("ChainUI/Name/CloseButton")).X, 1440, 1540);

        Player.Resize(720, 1280);
        Player.Wait(0.5f);
        Assert.Equal(upright, Cards().Take(upright.Count));

        static List<Vector2> Cards() =>
        [
            .. Widgets.Shown().Where(static item => item.Name is "Item1" or "Item2").Select(static card =>
                card.Parent!.Rect!.AnchoredPosition + card.Rect!.AnchoredPosition).OrderByDescending(static at => at.Y)
        ];
    }

    [Fact]
    public void AChallengesClockStandsStillBehindIt()
    {
        Stage.Level(Player, Enumerable.Range(1, 24).First(static id =>
            LevelManager.GetLevelType(id) == LevelManager.LevelType.Challenge));
        Player.Tap(Entry);
        var shown = Clock();
        Player.Wait(3);
        Assert.Equal(shown, Clock());
        Player.Tap("ChainUI/Name/CloseButton");
        Player.Wait(2);
        Assert.NotEqual(shown, Clock());

        static float Clock() => Widgets.Get("LevelClockUI/ClockPanel/Progress").Get<MaskedProgress>()!.Progress;
    }

    [Fact]
    public void AWorkerIsFoundAndTheAlmanacOpensAtItsRow()
    {
        Stage.ReadAlmanac();
        Stage.Hatch(1085, At(0, 0));
        Player.Tap(Entry);
        Player.Tap("ChainDetailItem5/Content");
        Assert.Contains(Lang.Get(13, 150), Widgets.Text("ChainDetailItem5/Content/Unlock/DescText"));
        Player.Tap("ChainUI/Detail/BackButton");
        Assert.Equal("1 / 12", Widgets.Text("ChainPageItem0_1/Item1/ChainText"));
    }

    [Fact]
    public void WhatSleepsIsFoundOnlyWhenItWakes()
    {
        Stage.Rebuild(static camp =>
        {
            camp.UnlockSysInfo.SetMapData(camp.MapData!);
            foreach (var tile in camp.MapData!.Tiles)
                if (camp.UnlockSysInfo.GetState(tile) == UnlockState.Dead)
                    camp.ElementInfo.SetElementInfo(tile, new ElementInfo(Willow));
        });
        var thing = Stage.Things[0];
        Assert.False(ChainDataHandler.UnlockChain(thing.ElementID, thing.Level, 5));
        thing.SetUnlockState(true, true, false);
        Assert.Equal(ChainUnlockState.New, Chains.GetUnlockState(thing.ElementID));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOlderSaveKnowsWhatItHoldsAndWhatThatWasMadeOf(bool isOlder)
    {
        const int Lighthouse = 2100101;
        Stage.Put(Lighthouse + 200, At(0, 0));
        Stage.Hatch(1022, At(2, 2));
        var (hidden, record) = (At(-3, -3), HomeManager.GetChainInfo().UnlockList);
        Stage.LevelMap(Player);
        HomeManager.GetWorldInfo().ElementInfo.SetElementInfo(hidden, new ElementInfo(Willow + 300));
        HomeManager.GetWorldInfo().FogInfo.FogValueList![hidden.X, hidden.Y] = 1;
        if (isOlder)
            record.Keys.Except([Seed, Sprout]).ToList().ForEach(id => record.Remove(id));

        Player.Restart();

        Assert.All([Lighthouse + 200, 1022], static id => Assert.True(Chains.IsUnlock(id)));
        Assert.All([Lighthouse, Lighthouse + 100, 7001200, 1021], id => Assert.Equal(isOlder, Chains.IsUnlock(id)));
        Assert.All([Lighthouse + 300, 1023, Willow + 300], static id => Assert.False(Chains.IsUnlock(id)));
    }
}
