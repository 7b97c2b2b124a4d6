namespace Tolvan.Engine;

/// <summary>Where things are bought for real money. Every answer arrives on the main thread.</summary>
public interface IStore
{
    /// <summary>The listener hears once whether it is open or has failed.</summary>
    void Open(IReadOnlyList<StoreItem> items, IStoreListener listener);

    /// <summary>Null when the store doesn't know it.</summary>
    StoreProduct? Find(string id);

    /// <summary>The listener hears how it ends.</summary>
    void Buy(StoreProduct product);

    /// <summary>Brings back what was bought on another device; answers whether it could.</summary>
    void Restore(Action<bool> answer);
}

public interface IStoreListener
{
    /// <summary>Purchases that an earlier run left unfinished may follow at once.</summary>
    void OnStoreOpen();

    void OnStoreFailed(StoreFailure reason);

    /// <summary>Paid; with the return of this call it counts as handed out.</summary>
    void OnPurchased(StoreProduct product, IReadOnlyList<StoreReceipt> receipts);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason);

    /// <summary>Somebody else has to approve it first.</summary>
    void OnPurchaseDeferred(StoreProduct product);
}

public sealed record StoreItem(string Id, StoreItemKind Kind);

public enum StoreItemKind
{
    Consumable,
    NonConsumable,
    Subscription,
}

/// <param name="LocalPrice">As the store writes it, like "US$0.99".</param>
/// <param name="Currency">ISO code.</param>
public sealed record StoreProduct(StoreItem Item, string LocalPrice, decimal Price, string Currency, bool IsAvailable);

/// <param name="Token">The proof of payment: a secret, never to be logged.</param>
public sealed record StoreReceipt(string OrderId, string Token);

public enum StoreFailure
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

/// <summary>Stores have more reasons; whatever number they give is passed on.</summary>
public enum PurchaseFailure
{
    ProductUnavailable = 2,
    UserCancelled = 4,
}
