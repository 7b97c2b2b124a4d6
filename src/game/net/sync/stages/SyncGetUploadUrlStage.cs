/*
 * Asks the server for an upload slot by the zip's MD5 and leaves it in Data for the upload step.
 * The answer, a reported failure or the timeout counted in OnTick ends the step.
 */
using Http.Data;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Core.Stage;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

internal sealed class SyncGetUploadUrlStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.GetUploadUrl, SyncErrorCode.GetUploadUrl)
{
    private const float Timeout = 20;

    private float _time;
    private int _sec;

    protected override void Work()
    {
        Status.SetContentInfo("Get Upload Url...");
        (_time, _sec) = (0, 0);
        SyncHelper.GetUploadData(Data.MD5, "application/zip", "zip", InTime<SyncUploadData?>(TakeSlot), FailInTime());
    }

    protected override void OnTick(float deltaTime)
    {
        _time += deltaTime;
        // Goes on once per whole second, and only while no outcome is set, so a timeout can't
        // replace a success. At 3.02 with _sec at 2, it shows 3 and a progress of about 0.15.
        if ((int)_time <= _sec || CheckStage() != StageCode.Continue)
            return;
        _sec = (int)_time;
        Status.SetContentInfo($"Get Upload Url... {_sec}");
        Status.SetProgressValue(_time / Timeout);
        if (_time >= Timeout)
            Fail("timeout");
    }

    /// <summary>An answer without a slot was reported as a failure before.</summary>
    private void TakeSlot(SyncUploadData? slot)
    {
        if (slot is null)
            return;
        // Checked here because the upload step uses these fields without a null check.
        if (slot.Filed is null
            || string.IsNullOrWhiteSpace(slot.UploadUrl) || string.IsNullOrWhiteSpace(slot.DownloadUrl))
        {
            Fail(ErrorResponseData.DataException().Message);
            return;
        }
        Data.UploadData = slot;
        Status.SetContentInfo(SyncHelper.HostOf(slot.UploadUrl));
        OLogger.OWarning("cdn : " + SyncHelper.HostOf(slot.DownloadUrl));
        Succeed();
    }
}
