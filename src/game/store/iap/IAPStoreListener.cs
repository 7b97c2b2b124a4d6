/*
 * Wraps the platform store for IAPSystem, which overrides the callbacks and calls the base
 * versions for the log. Initialize opens the store once with this object as its listener, and
 * OnStoreOpen then sets InitComplete. Until that happens, product lookups give null and a restore
 * fails at once. Purchases are only started here; their results come back through OnPurchased or
 * OnPurchaseFailed.
 */
using OrvoFramework.Core.Log;

namespace OrvoGame.Player.IAP;

/// <summary>The plain dealings with the store, and their log.</summary>
public abstract class IAPStoreListener : IStoreListener
{
    private const string Tag = "[IAPStoreListener] ";

    /// <summary>
    /// Set when opening is asked for, unlike InitComplete, which waits for the store's answer.
    /// </summary>
    private bool _initialized;

    public bool InitComplete { get; private set; }

    private static IStore Store => Host.Setup.Store;

    /// <summary>
    /// Null also means that the store isn't open yet, so the warning alone doesn't prove a wrong
    /// id.
    /// </summary>
    public StoreProduct? GetProduct(string? productId)
    {
        if (InitComplete && !string.IsNullOrEmpty(productId))
            return Store.Find(productId);
        OLogger.OWarning($"{Tag}get unknown product {productId}");
        return null;
    }

    public void RestorePurchases(Action<bool> finishAction)
    {
        OLogger.OInfo($"{Tag}restore purchases started ...");
        if (!InitComplete)
        {
            OLogger.OWarning($"{Tag}restore fail, init not complete");
            // The callback is run here as well, so that the caller isn't left waiting for a
            // result.
            finishAction(false);
            return;
        }
        Store.Restore(result =>
        {
            OLogger.OInfo($"{Tag}restore finish, result is {result}");
            finishAction(result);
        });
    }

    /// <summary>
    /// An override must call this, or InitComplete stays false and no product is found.
    /// </summary>
    public virtual void OnStoreOpen() => InitComplete = true;

    public virtual void OnStoreFailed(StoreFailure reason) => OLogger.OWarning($"{Tag}init fail, " + reason switch
    {
        StoreFailure.PurchasingUnavailable =>
            "Billing disabled! Ask the user if billing is disabled in device settings.",
        StoreFailure.NoProductsAvailable =>
            "No products available for purchase! Developer configuration error; check product metadata!",
        _ => "Is your App correctly uploaded on the relevant publisher console?",
    });

    public virtual void OnPurchased(StoreProduct product, IReadOnlyList<StoreReceipt> receipts) =>
        OLogger.OInfo($"{Tag}process purchase, product:{product.Item.Id}");

    public virtual void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) =>
        OLogger.OWarning($"{Tag}purchase fail, product:{product.Item.Id}, reason {reason}");

    public void OnPurchaseDeferred(StoreProduct product) => OLogger.OInfo($"{Tag}purchase deferred:{product.Item.Id}");

    protected void Initialize(IReadOnlyList<StoreItem> items)
    {
        if (_initialized)
            return;
        // Set before the call, so a repeated Initialize does nothing, even while the store is
        // still opening or after it failed.
        _initialized = true;
        Store.Open(items, this);
    }

    /// <summary>False when the store wasn't asked, and so will never answer.</summary>
    protected static bool InternalBuyProduct(StoreProduct product)
    {
        OLogger.OInfo($"{Tag}purchase started ...");
        if (!product.IsAvailable)
        {
            OLogger.OWarning($"{Tag}purchase fail, product not available");
            // No callback follows, so the caller has to report the failure itself.
            return false;
        }
        Store.Buy(product);
        return true;
    }
}
