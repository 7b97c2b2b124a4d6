/*
 * Takes pictures of the gem store, its bundles, its pedlar and the ways that lead to it. Purchases
 * go through the player's own taps, and AnswerStore stands for the reply of the shop. Restarts and
 * direct changes to the player's state bring up offers that depend on time or progress.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Bundle;
using OrvoGame.UI.World;
using Tolvan.Play;

namespace Tolvan.Shots;

[Online]
public sealed class GemStoreShots : GameShots
{
    public void GemStore()
    {
        Player.Tap("CurrencyUI/Gem");
        Player.Wait(0.5f);
        Snap("new");
        // Stage.Offer gives the path of the offer's row, to which the button's own path is added.
        Player.Tap(Stage.Offer(7) + "/Button/BuyButton");
        Player.Wait(0.5f);
        Snap("question");
        Player.AnswerStore(true);
        Player.Wait(0.5f);
        Snap("bought");
        Stage.Purchase(8);
        // 86400 is a day in seconds; the purchase is made before it, so that there is something to
        // claim after it.
        Player.Restart(86400);
        Player.Tap("CurrencyUI/Gem");
        Player.Wait(0.5f);
        Snap("claim");
        Player.Wheel(Hands.ScreenMiddle, -40);
        Player.Wait(1);
    }

    public void GemStoreBundles()
    {
        MiscHelper.OpenBundleUI(1001, type: BundleType.FirstPurchase);
        Player.Wait(1);
        Snap("first");
        Player.Tap("BundleUI/Dialog/Button/PriceButton");
        Player.AnswerStore(true);
        Player.Wait(0.6f);
        Snap("bought");
        MiscHelper.OpenBundleUI(1002, 200000, 400000, BundleType.SeasonBundle);
        Player.Wait(1);
    }

    /// <summary>A pedlar rests in the camp.</summary>
    public void GemStorePedlar()
    {
        var tile = Stage.Lawn(Player);
        Stage.Put(3505028, tile);
        Player.Wait(1);
        Snap("resting");
        Player.Tap(tile);
        Player.Wait(1);
    }

    public void GemStoreEntry()
    {
        Stage.Activity(Player);
        // Progress is set while the activity is still entered; only then does the player leave it
        // for home.
        PlayerManager.GetActivityInfo().MissionProgress = 1;
        PlayerManager.ActivitySys.Island.LeaveActivity();
        HomeManager.EnterHome();
        Player.Wait(2);
    }

    public void GemStoreLand()
    {
        var chunk = Stage.World.GetFogLayer().GetChunk(255)!;
        HomeManager.AddDragonPower(9);
        UIManager.OpenUI<WorldFogPaidUI>(chunk);
        Player.Wait(1);
    }
}
