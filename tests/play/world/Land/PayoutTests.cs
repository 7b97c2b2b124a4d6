/*
 * Pays more coins into a camp than its stores can hold and checks that the surplus gathers on one
 * pile and outlasts a restart.
 */
using OrvoGame;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests;

public class PayoutTests : PlayTest
{
    [Fact]
    public void WhatTheStoresCannotHoldGathersOnOnePile()
    {
        var at = Stage.Lawn(Player);
        var next = at + new Vector2Int(2, 0);
        var room = PlayerManager.GetCurrencyCapacity(CurrencyType.Coin);

        // Find returns what the stores took: 7 coins remain here and 5 from the next call, hence
        // the 12 below.
        Assert.Equal(room, Find(at, room + 7));
        Assert.Equal(0, Find(next, 5));
        Player.Wait(2);
        Player.Restart();

        Assert.Equal([next], Stage.TilesOf(Configure.World.ElementPileID[CurrencyType.Coin]));
        Assert.Equal(12, Stage.Elements.GetMainElement(next)!.Info.ClickRemain);

        static int Find(Vector2Int tile, int coins) =>
            Stage.World.AddCurrencyFromWorld(tile, CurrencySourceType.Element, CurrencyType.Coin, coins);
    }
}
