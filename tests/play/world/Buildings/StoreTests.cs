/*
 * Tests what coin and wood stores do to the currency limit, where the overflow goes when a store
 * is lost, and the glitter on a store. The overflow tests fill the balance before they remove,
 * push off or merge a store, then compare balance, limit and the things on the field.
 */
using System.Reflection;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Buildings;

public sealed class StoreTests : BuildingTest
{
    [Theory]
    [InlineData(CurrencyType.Coin, TalentType.CoinLimitPercent, 1700101, 1900000)]
    [InlineData(CurrencyType.Wood, TalentType.WoodLimitPercent, 1800101, 2000000)]
    public void WhatALostStoreHeldIsLeftAsAPile(CurrencyType currency, TalentType talent, int store, int pile)
    {
        Stage.Put(store, At(0, 2));
        var large = Stage.Put(store + 100, At(0, 0));
        PlayerManager.TalentSys.AddValue(talent, 5000);
        Assert.Equal(960, PlayerManager.GetCurrencyLimit(currency));

        Own(currency, 500);
        // Losing the large store lowers the limit from 960 to 360. Of the 500 held, 140 no longer
        // fit and must lie in the pile, even after a restart.
        large.PopSelf();
        Assert.Equal((360, 360), (PlayerManager.GetCurrency(currency), PlayerManager.GetCurrencyLimit(currency)));
        Player.Restart();
        Assert.Equal(140, Assert.Single(Stage.Things, thing => thing.ElementID == pile).Info.ClickRemain);
    }

    [Fact]
    public void ThePileLeavesAStoresTileToWhatHasPushedItOff()
    {
        const int Pile = 1900000, Log = 2000101, Hatbox = 7900001;
        Stage.Put(1700201, At(0, 0));
        Stage.Put(Pile, At(0, 3));
        var log = Stage.Put(Log, At(0, -3));
        // Fills every other tile, so the store's own tile is the one in contest between the log
        // and the overflow. The full balance makes sure that there is overflow.
        foreach (var tile in Stage.World.Tiles)
            if (Stage.Elements.IsEmptyPosition(tile))
                Stage.Put(Hatbox, tile);
        Own(CurrencyType.Coin, PlayerManager.GetCurrencyLimit(CurrencyType.Coin));

        Stage.Elements.MoveElement(log, At(0, 0));

        Assert.Equal((Log, Pile), (Stage.IdAt(At(0, 0)), Stage.IdAt(At(0, 3))));
    }

    [Fact]
    public void AStoreOnAnotherIsleLeavesTheCampsRoomAlone()
    {
        Stage.Put(1700301, At(0, 0));
        var room = PlayerManager.GetCurrencyLimit(CurrencyType.Coin);
        Own(CurrencyType.Coin, room);
        WorldManager.LoadWorld(101, null, 1);
        // The store is put up and removed on the other isle while the camp's balance is at its
        // limit, so any change to that limit would show.
        Stage.Elements.PushElement(1700101, Stage.World.BeginPos, true, false, null, 0, default, false)!.PopSelf();
        Assert.Equal(
            (room, room),
            (PlayerManager.GetCurrency(CurrencyType.Coin), PlayerManager.GetCurrencyLimit(CurrencyType.Coin)));
    }

    [Fact]
    public void MergingFullStoresSpillsNothing()
    {
        Stage.Put(1700101, At(0, 0), At(0, 1), At(0, -3));
        // The merged store leaves a limit of 520, enough for the 480 held. A single thing on the
        // field shows that no pile was dropped between losing the old stores and gaining the new
        // one.
        Own(CurrencyType.Coin, 480);
        Player.Drag(At(0, -3), At(0, 0));
        Player.Wait(1);
        Assert.Equal(1700201, Assert.Single(Stage.Things).ElementID);
        Assert.Equal(
            (480, 520),
            (PlayerManager.GetCurrency(CurrencyType.Coin), PlayerManager.GetCurrencyLimit(CurrencyType.Coin)));
    }

    [Fact]
    public void AStoreOfALevelWithoutGlitterSaysSo()
    {
        // Writes the field behind the Level property by reflection to give the store a level of
        // 11. This must precede placing the store, which is what reports the error.
        typeof(ElementCfgLine).GetField("<Level>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!
            .SetValue(ConfigManager.Element[1800101], 11);
        Player.ExpectError("error build wood sfx : level11");
        Stage.Put(1800101, At(0, 0));
    }

    [Fact]
    public void AStoreGlittersUntilItIsTappedEmpty()
    {
        var store = Stage.Put(1700101, At(0, 0));
        Assert.True(Widgets.IsShown("element_coinhouse1"));
        // The count is taken once, before tapping lowers ClickRemain, and goes one tap beyond it.
        for (var taps = store.Info.ClickRemain + 1; taps > 0; taps--)
        {
            Player.Tap(At(0, 0));
            Player.Wait(0.5f);
        }
        Assert.False(Widgets.IsShown("element_coinhouse1"));
    }
}
