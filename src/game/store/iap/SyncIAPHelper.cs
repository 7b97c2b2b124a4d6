/*
 * Keeps unaccepted purchases in Cache and mirrors them in the preferences, as one entry for each
 * order and a map that lists the order ids. LoadCache fills the memory from there, PostOrCacheData
 * saves a record and then posts all that wait, and OnAccepted takes it out of both places. Posting
 * holds the orders whose request is still running, so that none is sent twice at the same time.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoGame.Http;

namespace OrvoGame.Player.IAP;

/// <summary>
/// Tells the backend of purchases. A record stays in the preferences until it is accepted, and is tried again with
/// the next purchase and once a day.
/// </summary>
public static class SyncIAPHelper
{
    private static readonly OrderedDictionary<string, PurchaseRecord> Cache = [];
    private static readonly HashSet<string> Posting = [];

    public static void LoadCache()
    {
        Cache.Clear();
        Posting.Clear();
        var orders = Host.Preferences.GetText(PlayerPrefsKey.SyncIapMap)
            .Split(PurchaseRecord.Separator, StringSplitOptions.RemoveEmptyEntries);
        foreach (var order in orders)
        {
            // An unreadable entry is deleted here, but its id stays in the saved map until
            // WriteMap next runs.
            if (PurchaseRecord.Decode(Host.Preferences.GetText(KeyOf(order))) is { } record)
                Cache.TryAdd(record.OrderID, record);
            else
                Host.Preferences.Delete(KeyOf(order));
        }
    }

    public static void PostOrCacheData(PurchaseRecord record)
    {
        // An order that already waits isn't saved again, though the call still retries all that
        // wait.
        if (Cache.TryAdd(record.OrderID, record))
        {
            // Saved and flushed before the request starts, so that a game closed in the middle
            // finds the record at the next load.
            Host.Preferences.Set(KeyOf(record.OrderID), record.Encode());
            WriteMap();
            Host.Preferences.Flush();
        }
        PostAllCache();
    }

    public static void PostAllCache()
    {
        foreach (var record in Cache.Values)
            if (Posting.Add(record.OrderID))
                Post(record);
    }

    private static void Post(PurchaseRecord record) => HttpManager.PostAsync2Common<PurchaseRecord, EmptyResponseData>(
        Configure.Http.IAP_SYNC, record, _ => OnAccepted(record), error =>
        {
            // The record stays in Cache, and only becomes free for the next PostAllCache to send.
            Posting.Remove(record.OrderID);
            OLogger.OWarning(error.Message);
        });

    private static void OnAccepted(PurchaseRecord record)
    {
        OLogger.OWarning($"[IAP Sync] : {record.SkuID} - {record.OrderID}");
        Posting.Remove(record.OrderID);
        Cache.Remove(record.OrderID);
        Host.Preferences.Delete(KeyOf(record.OrderID));
        WriteMap();
    }

    /// <summary>
    /// Each id ends with the separator, so orders A and B become "A`B`". LoadCache drops the empty
    /// part after the last one.
    /// </summary>
    private static void WriteMap() => Host.Preferences.Set(
        PlayerPrefsKey.SyncIapMap, string.Concat(Cache.Keys.Select(static order => order + PurchaseRecord.Separator)));

    private static string KeyOf(string order) => PlayerPrefsKey.SyncIapKey.Replace("{0}", order);
}
