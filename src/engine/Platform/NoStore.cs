/*
 * Refuses all purchases: opening and restoring report failure through a post to the main thread.
 * Find yields no product, so nobody can rightly reach Buy, which throws.
 */
namespace Tolvan.Engine;

/// <summary>Nothing can be bought here.</summary>
public sealed class NoStore : IStore
{
    public void Open(IReadOnlyList<StoreItem> items, IStoreListener listener) =>
        Host.MainThread.Post(() => listener.OnStoreFailed(StoreFailure.PurchasingUnavailable));

    public StoreProduct? Find(string id) => null;

    public void Buy(StoreProduct product) =>
        throw new InvalidOperationException("Nobody can have a product of this store.");

    public void Restore(Action<bool> answer) => Host.MainThread.Post(() => answer(false));
}
