/*
 * Checks that a store receipt is sent to the host once, while a practice purchase is not sent
 * though it counts as money paid.
 */
using OrvoGame.Config;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Purchases;

public sealed class RealHostTests
{
    [Fact]
    public void AHostHearsOfWhatWasPaidAndOfNoPracticePurchase()
    {
        using var host = new Loopback();
        using var player = new TestPlayer(isOnline: true);
        PlayerManager.IAPSys.BuyProduct(1);
        player.AnswerStore(true);
        var product = Host.Setup.Store.Find(ConfigManager.Charge[2]!.BundleID)!;
        PlayerManager.IAPSys.OnPurchased(product, [new StoreReceipt("paid", "proof")]);
        // Both purchases are done, yet the waiting list holds one receipt id, closed by its
        // separator.
        Assert.Equal("paid`", Host.Preferences.GetText(PlayerPrefsKey.SyncIapMap));

        Loopback.WaitUntil(player, static () => Host.Preferences.GetText(PlayerPrefsKey.SyncIapMap) == "");
        Assert.Single(host.Requests, static request => Loopback.Is(request, "/google_play"));
        Assert.Equal(5.98f, PlayerManager.GetChargeTotalPrice(), 0.001f);
    }
}
