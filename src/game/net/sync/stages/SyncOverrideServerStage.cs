using GameSDK;
using Http.Data;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

/// <summary>Only now the uploaded file becomes the cloud save.</summary>
internal sealed class SyncOverrideServerStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.OverrideServer, SyncErrorCode.OverrideServer)
{
    protected override void Work()
    {
        Status.SetContentInfo("Override Server Archive...");
        var sent = Data.Summary;
        SyncHelper.SetSyncData(
            GameLuidManager.Luid, sent.KeyCount, sent.NpcCount, sent.Point, sent.GemCount, sent.GameTime,
            Data.DownloadUrl, InTime<SyncData?>(OnAccepted), FailInTime());
    }

    /// <summary>Also when the server agrees without a summary, which was reported as a failure just before.</summary>
    private void OnAccepted(SyncData? summary)
    {
        Transmitter.Know(summary);
        Status.SetContentInfo("Done");
        Succeed();
    }
}
