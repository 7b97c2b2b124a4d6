/*
 * Pays out a bought bundle: the purchase is counted first, then the gifts are split between the
 * event island and home, and gems are added.
 */
using OrvoGame.Config.IAP;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

public static class BundleDataHandler
{
    public static void OnBuyBundleSuccess(BundleCfgLine bundle)
    {
        PlayerManager.BundleSys.AddBuyCount(bundle.ID);
        DispatchReward(bundle);
    }

    private static void DispatchReward(BundleCfgLine bundle)
    {
        var gifts = bundle.RewardsList ?? [];
        // Each event gift takes two array elements, and the minimum keeps the slices in range.
        // With EventGiftCount 2 and 6 elements, the first 4 go to the island and the last 2 home.
        var forEvent = Math.Min(2 * bundle.EventGiftCount, gifts.Length);
        if (forEvent < gifts.Length)
            HomeManager.PushOrb(gifts[forEvent..], bundle.NameID, LootOrbQuality.Level3, true);
        if (forEvent > 0)
            PlayerManager.ActivitySys.Island.PushOrb(gifts[..forEvent], bundle.NameID, LootOrbQuality.Level3, true);
        if (bundle.GemReward > 0)
            PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, bundle.GemReward);
    }
}
