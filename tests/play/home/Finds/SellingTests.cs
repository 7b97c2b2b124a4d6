/*
 * Checks how the status panel sells things in the camp and throws them away in a level. Tests put
 * something down, select it with Use or a long press, press the panel's button and, where a
 * message box asks, answer it. The outcome is read from Coins together with what is left on the
 * tile. The last tests are about the panel itself: touches that must not reach its button,
 * folding, and making way for a drag.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests;

public sealed class SellingTests : FindsTest
{
    private const int Sprout = 1001201;
    private const int Tree = 1001601;
    private const int FrontAndBackDoor = 57;
    private const int RevolvingBurrow = 3503001;
    private const int PepperlingEgg = 7003100;
    private const int BrokenTeapot = 129;
    private const int ThumbPot = 3800101;
    private const int BerryCushion = 1003301;
    private const string Sell = "WorldStatusUI/Content/SaleButton";
    private const string Yes = "MessageBoxUI/Dialog/Button/Button1";

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each, so Coins equals what the test
    /// has earned.
    /// </summary>
    public SellingTests() => SetCurrency(CurrencyType.Coin, 0);

    [Fact]
    public void SomethingSmallIsSoldAtOnce()
    {
        Change(ConfigManager.Element[Sprout], "SalePrice", 12);
        Stage.Put(Sprout, At);
        Use(At);
        Assert.Equal("Dawnbell Sprout - Level 1", Widgets.Text("WorldStatusUI/Content/NameText"));
        Assert.Equal("12", Widgets.Text(Sell + "/Price/PriceText"));
        Player.Tap(Sell);
        Player.Wait(0.3f);
        Assert.Equal((12, 0), (Coins, Stage.IdAt(At)));
        Assert.True(Widgets.IsShown("WorldStatusUI/Nothing"));
    }

    [Fact]
    public void ADoubleClickSellsAndUsesNothingUnderThePanel()
    {
        const int dew = 1200101;
        Change(ConfigManager.Element[Sprout], "SalePrice", 12);
        Stage.Put(Sprout, At);
        Use(At);
        Player.Wait(0.5f);
        var beneath = Stage.World.GetTileIndexWithWorldPos(Hands.WorldAt(Hands.PlaceOf(Widgets.Get(Sell))));
        // Puts a usable drop right under the button. If the second click fell through the panel,
        // the drop would be used; if it sold again, Coins would not be 12.
        Stage.Put(dew, beneath);
        Player.DoubleClick(Sell);
        Assert.Equal((12, dew), (Coins, Stage.IdAt(beneath)));
    }

    [Fact]
    public void SalesMakeRoomInACampWhoseLandAndStoresAreFull()
    {
        SetCurrency(CurrencyType.Coin, PlayerManager.GetCurrencyLimit(CurrencyType.Coin));
        Vector2Int[] tiles = [At, At + new Vector2Int(2, 0)];
        // The sprouts go down before the camp is filled, or their tiles would be taken.
        Stage.Put(Sprout, tiles);
        FillCamp();
        foreach (var tile in tiles)
        {
            Use(tile);
            Player.Tap(Sell);
            Player.Wait(2);
        }

        // The other tile holds the pile of coins.
        Assert.Single(tiles, Stage.Elements.IsEmptyPosition);
    }

    [Fact]
    public void WhatWasAskedAboutIsSoldWhereverTheFocusHasGone()
    {
        Stage.Put(Tree, At);
        var other = Stage.Put(Sprout, At + new Vector2Int(1, 0));
        Use(At);
        Player.Tap(Sell);
        // The second button declines: no coins, and the tree still stands.
        Player.Tap("MessageBoxUI/Dialog/Button/Button2");
        Player.Wait(0.5f);
        Assert.Equal((0, Tree), (Coins, Stage.IdAt(At)));

        Player.Tap(Sell);
        Player.Wait(0.5f);
        // Moves the focus while the question is open. The sale must go by what was asked about, so
        // the tree's price is paid and the sprout stays.
        Stage.Elements.SetFocusElement(other);
        Player.Tap(Yes);
        Player.Wait(0.3f);
        Assert.Equal([other], Stage.Things);
        Assert.Equal(ConfigManager.Element[Tree]!.SalePrice, Coins);
    }

    [Fact]
    public void WhatIsGoneBeforeTheAnswerEarnsNothing()
    {
        var tree = Stage.Put(Tree, At);
        Use(At);
        Player.Tap(Sell);
        Player.Wait(0.5f);
        // The tree disappears while the question is open, so the yes has nothing left to sell.
        tree.PopSelf();
        Player.Tap(Yes);
        Player.Wait(0.3f);
        Assert.Equal(0, Coins);
    }

    [Fact]
    public void ASoldWorkerStaysAway()
    {
        Stage.Hatch(Glim, At).Info.SetEndurance(13);
        // The worker is in the saved list before the sale, which gives the empty camp after the
        // restart its meaning.
        Assert.Single(HomeManager.GetWorldInfo().NpcInfo.NpcInfoList);
        Player.Step();
        Player.Tap(TestPlayer.PlaceOf(At, 0.6f));
        Player.Wait(0.5f);
        Assert.Equal("Stamina: 13/13", Widgets.Text("WorldStatusUI/Content/DescText"));
        Player.Tap(Sell);
        Player.Tap(Yes);
        Player.Wait(0.3f);
        Player.Restart();
        Assert.Empty(Stage.Workers);
        Assert.Equal(5, Coins);
    }

    [Theory]
    [InlineData(1900101, true)]
    [InlineData(7900001, false)]
    public void AnOrbIsWorthWhatItHoldsUnlessSomethingIsNotForSale(int id, bool isForSale)
    {
        Orbs.PushOrb(At, [id, 2, Glim, 1]);
        Player.Step();
        Player.Press(TestPlayer.PlaceOf(At, 1));
        // Holding selects the orb, where a short tap would hand out what it holds.
        Player.Wait(0.8f);
        Player.Release(TestPlayer.PlaceOf(At, 1));
        Assert.Equal(Lang.Get(775), Widgets.Text("WorldStatusUI/Content/NameText"));
        Assert.Equal(isForSale, Widgets.IsShown(Sell));
        Assert.False(Widgets.IsShown("WorldStatusUI/Content/DestroyButton"));
        if (!isForSale)
            return;
        Player.Tap(Sell);
        Player.Wait(0.3f);
        // Two of the thing at the value in its Params, plus 5 for the worker, the same price as
        // when a worker is sold alone.
        Assert.Equal(2 * int.Parse(ConfigManager.Element[id]!.Params) + 5, Coins);
        Assert.Empty(InOrbs());
    }

    /// <summary>
    /// The panel opens for both, but the bin shows only for the egg; the burrow is a fixed part of
    /// the level.
    /// </summary>
    [Theory]
    [InlineData(RevolvingBurrow, false)]
    [InlineData(PepperlingEgg, true)]
    public void InALevelTheBinTakesOnlyWhatCouldBeMoved(int id, bool isTaken)
    {
        Stage.Level(Player, FrontAndBackDoor);
        Use(Stage.TilesOf(id)[0]);
        Assert.True(Widgets.IsShown("WorldStatusUI/Content/NameText"));
        Assert.Equal(isTaken, Widgets.IsShown("WorldStatusUI/Content/DestroyButton"));
    }

    [Theory]
    [InlineData(ThumbPot, false)]
    [InlineData(BerryCushion, true)]
    public void InALevelTheBinAsksAboutWhatIsRareThere(int id, bool isAsked)
    {
        Stage.Level(Player, BrokenTeapot);
        var tile = Stage.TilesOf(id)[0];
        Use(tile);
        Player.Tap("WorldStatusUI/Content/DestroyButton");
        Player.Wait(0.5f);
        // Where the bin asks, the thing must still be there until the answer; where it doesn't,
        // the tile is empty at once.
        Assert.Equal((isAsked, isAsked ? id : 0), (Widgets.IsShown(Yes), Stage.IdAt(tile)));
    }

    [Fact]
    public void InALevelTheBinAsksAboutABubble()
    {
        Stage.Level(Player, BrokenTeapot);
        var middle = Stage.World.GetScreenCenterTileIndex();
        Orbs.PushOrb(middle, Sprout, 1);
        Player.Step();
        Player.Press(TestPlayer.PlaceOf(middle, 1));
        Player.Wait(0.8f);
        Player.Release(TestPlayer.PlaceOf(middle, 1));
        // First declines, which keeps the orb, then agrees, which removes it. Neither press of the
        // bin may remove anything before the answer.
        foreach (var (answer, left) in new[] { ("MessageBoxUI/Dialog/Button/Button2", 1), (Yes, 0) })
        {
            Player.Tap("WorldStatusUI/Content/DestroyButton");
            Player.Wait(0.5f);
            Assert.Single(Orbs.GetLootOrbList());
            Player.Tap(answer);
            Player.Wait(0.5f);
            Assert.Equal(left, Orbs.GetLootOrbList().Count);
        }
    }

    [Fact]
    public void ADoubleTapWhereTheButtonComesUpSellsNothing()
    {
        Stage.Put(Sprout, At);
        Use(At);
        // Noted while the button is up, because the taps below aim at this place whether or not
        // the button is there.
        var button = TestPlayer.PlaceOf(Widgets.Get(Sell));
        Use(At);
        var tile = Stage.World.GetTileIndexWithWorldPos(TestPlayer.WorldAt(button));
        var sprout = Stage.Put(Sprout, tile);
        // Centres the second sprout under that place, so the first tap selects it and brings the
        // button up just where the second tap falls.
        sprout.Position = TestPlayer.WorldAt(button);
        Player.Step();

        Player.Tap(button);
        Assert.True(sprout.IsFocus);
        Player.Tap(button);
        Player.Wait(1);
        Assert.Equal((0, Sprout), (Coins, Stage.IdAt(tile)));

        // After the pause another tap at the same place brings the button up again.
        Player.Tap(button);
        Player.WaitUntil(() => Widgets.IsShown(Sell), 1);
    }

    [Fact]
    public void ThePanelStaysFoldedUntilItIsOpenedAgain()
    {
        Stage.Put(Sprout, At);
        Player.Tap("WorldStatusUI/Arrow");
        Player.Wait(0.4f);
        Use(At);
        Assert.False(Widgets.IsShown("WorldStatusUI/Content"));
        // Folded, the panel leaves only the small square behind its arrow.
        Assert.Equal(new Vector2(80, 80), Widgets.Get("WorldStatusUI/ArrowBg").Rect!.Size);

        // The fold has to be saved: selecting something after a restart must not open the panel.
        Player.Restart();
        Use(At);
        Assert.False(Widgets.IsShown("WorldStatusUI/Content"));
        Player.Tap("WorldStatusUI/Arrow");
        Player.Wait(0.4f);
        Assert.True(Widgets.IsShown("WorldStatusUI/Content"));
    }

    [Fact]
    public void ThePanelMakesWayForWhatIsDragged()
    {
        Stage.Put(Sprout, At);
        Player.Press(TestPlayer.PlaceOf(At));
        Player.Wait(1);
        Assert.True(Widgets.IsShown("WorldStatusUI/Content"));

        // The finger is still down, so the panel hides during the drag itself and comes back only
        // after the drop, when the thing is selected again.
        Player.Move(TestPlayer.PlaceOf(At), TestPlayer.PlaceOf(At + new Vector2Int(1, 0)), 8);
        Player.Wait(1);
        Assert.False(Widgets.IsShown("WorldStatusUI/Content"));

        Player.Drop(At + new Vector2Int(1, 0));
        Use(At + new Vector2Int(1, 0));
        Assert.True(Widgets.IsShown("WorldStatusUI/Content"));
    }
}
