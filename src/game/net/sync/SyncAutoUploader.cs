/*
 * Turns an opened fog chunk, a purchase or a failed upload into a pending reason, which Tick later
 * spends on one upload. The handlers only set the reason; SyncSystem drives Tick, which checks the
 * wait and the cloud's state. Several events within one wait therefore lead to a single upload.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player.IAP;
using OrvoGame.Player.Sync.Transmit;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Player.Sync;

/// <summary>Uploads after notable progress, but never over a cloud save that is, or may be, the better one.</summary>
internal sealed class SyncAutoUploader : IDisposable
{
    private const int MinUploadInterval = 600;
    private const int FirstNotableChunk = 4;

    /// <summary>
    /// _time runs down from 0 at the start, so the first mark needs no wait; only an attempt sets
    /// it back to 600.
    /// </summary>
    private readonly SyncSystem _system;
    private readonly Subscriptions _events = new();
    private float _time;
    private UploadReason _reason;

    public SyncAutoUploader(SyncSystem system)
    {
        _system = system;
        _events.On<UnlockFogChunkEndEvent>(OnUnlockFogChunkEndEvent);
        _events.On<IAPPurchasesEvent>(OnIAPPurchasesEvent);
        _events.On<SyncStateCompleteEvent>(OnSyncStateCompleteEvent);
    }

    private enum UploadReason : byte
    {
        None,
        UnlockFog,
        Purchase,
        UploadFailed,
    }

    public void Dispose() => _events.Dispose();

    /// <summary>A mark waits until the cloud's save is known, and while the player chooses between the two.</summary>
    public void Tick(float deltaTime)
    {
        _time -= deltaTime;
        if (_time <= 0 && _reason != UploadReason.None
            && _system.Transmitter.IsServerKnown && UIManager.IsClosed<SyncMainUI>())
            TriggerOnceUpload();
    }

    private void TriggerOnceUpload()
    {
        // Read before the reset below, which would turn the tag into None.
        var tag = _reason.ToString();
        OLogger.OWarning("Sync - Auto Upload Reason : {0}", tag);
        (_time, _reason) = (MinUploadInterval, UploadReason.None);
        // With no cloud save the comparison with null is false and the upload goes ahead, as it
        // does on equal times. When the local time is behind, the mark is already spent and only a
        // new event sets another.
        if (SyncTransmitter.GetGameTime() < _system.Transmitter.SyncData?.GameTime)
            OLogger.OWarning("Sync - Auto Upload Failed, Local Time < Server Time");
        else
            _system.UploadArchive(tag);
    }

    private void OnUnlockFogChunkEndEvent(UnlockFogChunkEndEvent evt)
    {
        if (evt.Id >= FirstNotableChunk && WorldHelper.IsCampWorld())
            MarkAuto(UploadReason.UnlockFog, $"Unlock Fog {evt.Id}");
    }

    private void OnIAPPurchasesEvent(IAPPurchasesEvent evt)
    {
        if (evt.Success)
            MarkAuto(UploadReason.Purchase, $"Purchases {evt.ChargeID}");
    }

    private void OnSyncStateCompleteEvent(SyncStateCompleteEvent evt)
    {
        // A cancelled upload ends with an error code too, so it is also marked and retried after
        // the rest of the wait.
        if (evt is { Mode: SyncMode.Upload, ErrorCode: not SyncErrorCode.Ok })
            MarkAuto(UploadReason.UploadFailed, $"Upload Failed {evt.ErrorCode}");
    }

    private void MarkAuto(UploadReason reason, string cause)
    {
        OLogger.OWarning("Sync - Auto Upload Mark With {0} - Wait {1}", cause, (int)_time);
        // The latest reason replaces an earlier one that is still waiting.
        _reason = reason;
    }
}
