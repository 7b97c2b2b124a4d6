/*
 * Plays out purchases without payment. Open must run first: it keeps the listener that each answer
 * goes to, and fills the products that Find looks up from the embedded price list. Buy asks in a
 * window, and Answer turns the choice into OnPurchased or OnPurchaseFailed.
 */
using System.Globalization;
using System.Text.Json;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.UI.IAP;

namespace OrvoGame.Player.IAP;

/// <summary>Stands in for a real store: it shows list prices, asks before each purchase, and takes no money.</summary>
public sealed class PracticeStore : IStore
{
    private readonly Dictionary<string, StoreProduct> _products = [];
    private IStoreListener _listener = null!;
    /// <summary>
    /// Part of the order id, so that two purchases in the same millisecond still get different ids.
    /// </summary>
    private int _orders;

    public void Open(IReadOnlyList<StoreItem> items, IStoreListener listener)
    {
        _listener = listener;
        using var file = typeof(PracticeStore).Assembly.GetManifestResourceStream("prices")!;
        using var json = JsonDocument.Parse(file);
        var list = json.RootElement;
        var (currency, sign) = (list.GetProperty("currency").GetString()!, list.GetProperty("sign").GetString());
        foreach (var item in items)
        {
            // An item without a listed price is skipped, so Find returns null for it.
            if (!list.GetProperty("prices").TryGetProperty(item.Id, out var entry))
                continue;
            var price = entry.GetDecimal();
            // The invariant culture keeps a point in the text: 4.9 with the sign "$" gives "$4.90"
            // in any language.
            var text = sign + price.ToString("0.00", CultureInfo.InvariantCulture);
            _products[item.Id] = new StoreProduct(item, text, price, currency, true);
        }
        Host.MainThread.Post(listener.OnStoreOpen);
    }

    public StoreProduct? Find(string id) => _products.GetValueOrDefault(id);

    public void Buy(StoreProduct product)
    {
        // The window serves one purchase at a time. A second one is answered as cancelled, while
        // the first still waits for its own choice.
        if (UIManager.IsOpened<PracticeStoreUI>())
            Answer(product, false);
        else
            UIManager.OpenUI<PracticeStoreUI>(product, (bool yes) => Answer(product, yes));
    }

    public void Restore(Action<bool> answer) => Host.MainThread.Post(() => answer(false));

    private void Answer(StoreProduct product, bool yes)
    {
        if (!yes)
        {
            _listener.OnPurchaseFailed(product, PurchaseFailure.UserCancelled);
            return;
        }

        // Nothing was paid, so a real host must not book it.
        var receipt = new StoreReceipt($"practice-{TimeHelper.CurrentTimeMilliseconds()}-{++_orders}", "practice");
        // The purchase is reported either way. The list stays empty without a built-in server, so
        // the listener gets no receipt to pass on.
        _listener.OnPurchased(product, Configure.Http.BuiltInServer is null ? [] : [receipt]);
    }
}
