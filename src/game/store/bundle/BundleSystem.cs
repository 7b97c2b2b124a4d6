/*
 * Counts bundle purchases against the limit in the config and delivers bundles that were paid for.
 * A purchase arrives as an IAPDeliveryEvent from IAPSystem, and BundleDataHandler pays it out and
 * calls back into AddBuyCount.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.IAP;
using OrvoGame.DataHandler;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace OrvoGame.Player.Bundle;

/// <summary>Sets of gifts that are sold for money, each a few times at most.</summary>
public sealed class BundleSystem : IDisposable
{
    private readonly BundleInfo _info = PlayerManager.GetBundleInfo();
    private readonly Subscriptions _events = new();

    public BundleSystem() => _events.On<IAPDeliveryEvent>(OnDelivery);

    public void Dispose() => _events.Dispose();

    /// <summary>
    /// An unknown bundle has a limit of 0 and can't be bought. With a limit of 2, counts 0 and 1
    /// pass and 2 doesn't.
    /// </summary>
    public bool CanBuyBundle(int bundleId) => GetBuyCount(bundleId) < GetMaxBuyTimes(bundleId);

    public int GetBuyCount(int bundleId) => _info.BuyInfo.GetValueOrDefault(bundleId);

    public void AddBuyCount(int bundleId) => _info.BuyInfo[bundleId] = GetBuyCount(bundleId) + 1;

    public int GetMaxBuyTimes(int bundleId) => ConfigManager.Bundle[bundleId]?.BuyTimes ?? 0;

    public string GetBundlePrice(int bundleId) => ConfigManager.Bundle[bundleId] is { } bundle
        ? PlayerManager.IAPSys.GetProductLocalPrice(bundle.ChargeID)
        : Configure.IAP.DEFAULT_PRICE;

    private static void OnDelivery(IAPDeliveryEvent purchase)
    {
        // Rewards above BundlesAbove are bundles; those below it belong to GemStoreDataHandler.
        // Returning leaves the event unmarked, so another listener can still deliver it.
        if (ConfigManager.Charge[purchase.ChargeID] is not { RewardID: > ChargeCfgLine.BundlesAbove } charge
            || ConfigManager.Bundle[charge.RewardID] is not { } bundle)
            return;
        BundleDataHandler.OnBuyBundleSuccess(bundle);
        // IAPSystem reads this mark right after sending, and treats a purchase without it as
        // failed.
        purchase.MarkDelivered();
        WorldManager.GetWorld()?.GetLootOrbLayer().PlayAllOrbShowSfx();
    }
}
