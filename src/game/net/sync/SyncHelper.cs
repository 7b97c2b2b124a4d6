/*
 * Sends the requests of a sync through HttpManager: reading the cloud's summary, replacing it, and
 * asking for a place to upload to. The results come only through the callbacks. Late answers
 * aren't filtered here, so callers do it themselves: SyncTransmitter numbers its requests, and the
 * stages wrap their callbacks in InTime.
 */
using Http.Data;
using OrvoGame.Http;
using OnFailed = System.Action<OrvoFramework.Core.Net.Http.ErrorResponseData>;

namespace OrvoGame.Player.Sync;

public static class SyncHelper
{
    public static void GetSyncData(Action<SyncData?> onSuccess, OnFailed onFailed) =>
        HttpManager.GetAsync(Configure.Http.SYNC, onSuccess, onFailed);

    /// <summary>
    /// Called after the file was posted, because archiveUrl must already lead to it.
    /// </summary>
    public static void SetSyncData(
        string luid, int keyCount, int npcCount, int point, int gemCount, int gameTime, string archiveUrl,
        Action<SyncData?> onSuccess, OnFailed onFailed) =>
        HttpManager.PostAsync(
            Configure.Http.SYNC, new PostSyncData(luid, keyCount, npcCount, point, gemCount, gameTime, archiveUrl),
            onSuccess, onFailed);

    public static void GetUploadData(
        string md5, string contentType, string ext, Action<SyncUploadData?> onSuccess, OnFailed onFailed) =>
        HttpManager.PostAsync(
            Configure.Http.SYNC_UPLOAD, new PostSyncUploadData(md5, contentType, ext), onSuccess, onFailed);

    /// <summary>For the log: whoever has the rest of the address has the file.</summary>
    internal static string HostOf(string? url) => Links.Parse(url)?.Host ?? "null";
}
