/*
 * Runs purchases from the request to the announced result, and keeps the record of each gem store
 * offer. BuyProduct saves the game, shows LoadingUI and asks the store, which answers through
 * OnPurchased or OnPurchaseFailed. OnPurchased sends an IAPDeliveryEvent, which
 * GemStoreDataHandler or BundleSystem pays out and marks, before the game is saved and the result
 * announced. InitializeStoreListener must have opened the store first, or each purchase is
 * refused. Tick watches for a new day, on which month cards pay again.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.IAP;
using OrvoGame.Data.Behavior;
using OrvoGame.DataHandler;
using OrvoGame.UI;

namespace OrvoGame.Player.IAP;

/// <summary>Every purchase for money goes through here, and ends in one <see cref="IAPPurchasesEvent"/>.</summary>
public sealed class IAPSystem : IAPStoreListener, IDisposable
{
    private readonly IAPInfo _iapInfo = PlayerManager.GetIAPInfo();
    private readonly Subscriptions _events = new();
    /// <summary>
    /// Starts at the default date, so the check in the constructor goes through the cards once,
    /// without sending the new-day event.
    /// </summary>
    private DateTime _today;

    public IAPSystem()
    {
        SyncIAPHelper.LoadCache();
        CheckDay();
        _events.On<IAPDeliveryEvent>(GemStoreDataHandler.Deliver);
    }

    private static IEnumerable<ChargeCfgLine> Charges => ConfigManager.Charge.GetLineList().Values;

    private static IEnumerable<ChargeRewardCfgLine> Offers => ConfigManager.ChargeReward.GetLineList().Values;

    public void Dispose() => _events.Dispose();

    public void Tick()
    {
        if (CheckDay())
            EventManager.SendGuarded<IAPNewDayEvent>();
    }

    /// <summary>
    /// BundleID is the product's id at the store. Type is cast unchecked, so the numbers in the
    /// table must match StoreItemKind.
    /// </summary>
    public void InitializeStoreListener() =>
        Initialize([.. Charges.Select(static row => new StoreItem(row.BundleID, (StoreItemKind)row.Type))]);

    /// <summary>What can't be bought, or couldn't be saved, fails before this returns.</summary>
    public void BuyProduct(int chargeId)
    {
        // Null for an unknown charge as well as for a store that isn't open.
        if (FindProduct(chargeId) is not { } product)
        {
            Refuse(chargeId, TextId.StoreClosed);
            return;
        }
        PlayerManager.ArchiveSys.SaveDuringPlay(); // the store may answer only after a restart
        if (PlayerManager.ArchiveSys.HasFailed)
        {
            Refuse(chargeId, TextId.SaveFailed);
            return;
        }
        Analyzer.ActCharge.StartCharge(chargeId, product.Price);
        UIManager.OpenUI<LoadingUI>(Configure.IAP.LOADING_AUTO_CLOSE_DELAY);
        // The store won't answer in this case, so the failure is raised by hand; that also closes
        // LoadingUI.
        if (!InternalBuyProduct(product))
            OnPurchaseFailed(product, PurchaseFailure.ProductUnavailable);
    }

    /// <summary>
    /// ASCII letters are dropped from the store's text, so "US$4.99" becomes "$4.99".
    /// </summary>
    public string GetProductLocalPrice(int chargeId) => FindProduct(chargeId) is { } product
        ? string.Concat(product.LocalPrice.Where(static letter => !char.IsAsciiLetter(letter)))
        : Configure.IAP.DEFAULT_PRICE;

    /// <summary>
    /// Without a currency the result is the word "null", not a null reference.
    /// </summary>
    public string GetProducePriceCode(int chargeId) =>
        FindProduct(chargeId)?.Currency is { Length: > 0 } code ? code : "null";

    /// <summary>Made at the first look; later changes of the table don't reach it.</summary>
    public IAPItemInfo GetInfo(ChargeRewardCfgLine row) =>
        row.IsMonthCard ? RecordOf(row, _iapInfo.IAPMonthItemInfoList) : RecordOf(row, _iapInfo.IAPItemInfoList);

    /// <summary>What the gem store shows, in its order. A card that still pays stays, though it is sold out.</summary>
    public int[] GetBagItemsIdList() =>
    [
        .. Offers.Where(row => GetInfo(row) is var record
                && (record.Balance != 0 || (record is IAPMonthItemInfo card && card.IsBuy())))
            .Order<ChargeRewardCfgLine>(new ChargeRewardCfgLine.ChargeRewardComparer())
            .Select(static row => row.ID),
    ];

    /// <summary>
    /// A saved card whose row is gone, or is no longer a month card, doesn't count.
    /// </summary>
    public bool IsAnyCanClaim() => _iapInfo.IAPMonthItemInfoList.Values.Any(
        static card => card.CanClaim() && ConfigManager.ChargeReward[card.ID] is { IsMonthCard: true });

    public override void OnStoreOpen()
    {
        base.OnStoreOpen();
        EventManager.SendGuarded(new IAPInitFinishEvent(true));
    }

    public override void OnStoreFailed(StoreFailure reason)
    {
        base.OnStoreFailed(reason);
        EventManager.SendGuarded(new IAPInitFinishEvent(false));
    }

    public override void OnPurchased(StoreProduct product, IReadOnlyList<StoreReceipt> receipts)
    {
        base.OnPurchased(product, receipts);
        UIManager.CloseUI<LoadingUI>();
        // Receipts are handed on before delivery, so a purchase that nothing delivers is recorded
        // too.
        foreach (var receipt in receipts)
            SyncIAPHelper.PostOrCacheData(PurchaseRecord.Of(product, receipt));

        var (chargeId, price) = (GetChargeID(product), product.Price);
        var delivery = new IAPDeliveryEvent(chargeId, price);
        // The mark is read on the next line, so a listener has to deliver during this call, not
        // later.
        EventManager.SendGuarded(delivery);
        if (!delivery.IsDelivered)
        {
            OLogger.OError($"Paid for, but nothing delivers it: {product.Item.Id}");
            // Ends the purchase as a failure, without adding to TotalPrice or announcing success.
            OnPurchaseFailed(product, PurchaseFailure.ProductUnavailable);
            return;
        }

        // Added before the save, so that the total and the delivered goods are stored together.
        _iapInfo.TotalPrice += (float)price;
        PlayerManager.ArchiveSys.SaveDuringPlay();
        // Once more at the next tick, for what those change who hear of it.
        PlayerManager.ArchiveSys.OnAutoSaveArchive();
        Announce(new IAPPurchasesEvent(chargeId, true, price, product));
        Analyzer.ActCharge.SuccessCharge(chargeId, price);
        Analyzer.AEO.PurchaseSuccess((double)price, BehaviorDataManager.Instance.GetPurchaseTotalCharge());
    }

    /// <summary>
    /// Called by the store, and by this class when the store wasn't asked or nothing was delivered.
    /// A player who cancelled sees no message.
    /// </summary>
    public override void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason)
    {
        UIManager.CloseUI<LoadingUI>();
        base.OnPurchaseFailed(product, reason);
        var chargeId = GetChargeID(product);
        if (reason == PurchaseFailure.UserCancelled)
            Analyzer.ActCharge.CancelCharge(chargeId, product.Price);
        else
        {
            Analyzer.ActCharge.FailCharge(chargeId, product.Price, $"{(int)reason}");
            ToastHelper.Show(Lang.Get(TextId.PurchaseFailed));
        }
        Announce(new IAPPurchasesEvent(chargeId, false, 0, product, reason));
    }

    /// <summary>
    /// For purchases that end before the store is asked, so the event carries no product.
    /// </summary>
    private static void Refuse(int chargeId, int textId)
    {
        ToastHelper.Show(Lang.Get(textId));
        Announce(new IAPPurchasesEvent(chargeId, false, 0, null, PurchaseFailure.ProductUnavailable));
    }

    /// <summary>
    /// The delayed event wraps the same result and goes out second, for listeners that must act
    /// after those of the first.
    /// </summary>
    private static void Announce(IAPPurchasesEvent result)
    {
        EventManager.SendGuarded(result);
        EventManager.SendGuarded(new IAPPurchasesDelayedEvent(result));
    }

    /// <summary>
    /// Gives -1 when no row has the product's id; if several do, the first wins.
    /// </summary>
    private static int GetChargeID(StoreProduct product) =>
        Charges.FirstOrDefault(row => row.BundleID == product.Item.Id)?.ID ?? -1;

    private static T RecordOf<T>(ChargeRewardCfgLine row, Dictionary<int, T> records)
        where T : IAPItemInfo, new()
    {
        if (records.TryGetValue(row.ID, out var record))
            return record;
        // Stored at once, so later calls get the same object. OnReset fills it from the row only
        // now; an existing record keeps its count and balance.
        record = records[row.ID] = new T();
        record.OnReset(row);
        return record;
    }

    private bool CheckDay()
    {
        var today = Host.Clock.Now.Date;
        // Any other date counts as new, even an earlier one after the clock was set back. A card
        // last claimed on the 10th is then moved to the 7th if that is today, since the 10th is
        // more than a day ahead.
        if (today == _today)
            return false;
        _today = today;
        foreach (var card in _iapInfo.IAPMonthItemInfoList.Values)
            card.CheckDay();
        return true;
    }

    /// <summary>
    /// An unknown charge passes a null id, which GetProduct answers with null and a warning.
    /// </summary>
    private StoreProduct? FindProduct(int chargeId) => GetProduct(ConfigManager.Charge[chargeId]?.BundleID);
}
