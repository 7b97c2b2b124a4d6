using OrvoGame.Player.IAP;

namespace Tolvan.Play.Tests.Purchases;

/// <summary>The practice store, with products that a test may change or take away.</summary>
public sealed class OddStore : IStore
{
    private readonly PracticeStore _store = new();

    public Func<StoreProduct, StoreProduct?> Change { get; set; } = static product => product;

    /// <summary>Bought in an earlier run, and handed over before the store has opened.</summary>
    public string? Unfinished { get; set; }

    public void Open(IReadOnlyList<StoreItem> items, IStoreListener listener)
    {
        _store.Open(items, listener);
        if (Unfinished is { } id)
            listener.OnPurchased(_store.Find(id)!, []);
        Unfinished = null;
    }

    public StoreProduct? Find(string id) => _store.Find(id) is { } product ? Change(product) : null;

    public void Buy(StoreProduct product) => _store.Buy(product);

    public void Restore(Action<bool> answer) => _store.Restore(answer);
}
