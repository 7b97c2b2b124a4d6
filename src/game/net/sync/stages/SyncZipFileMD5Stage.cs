/*
 * Computes the MD5 of the packed zip within Work and keeps it in Data, where the next step reads
 * it to request the upload slot.
 */
using OrvoFramework.Helper;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

internal sealed class SyncZipFileMD5Stage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.ZipFileMD5, SyncErrorCode.ZipFileMD5)
{
    protected override void Work()
    {
        Status.SetContentInfo("Calculate Zip File MD5");
        Data.MD5 = MD5Helpter.GetFileMD5(SyncTransmitter.UploadZipPath);
        if (Data.MD5.Length == 0)
            Fail("md5 error");
        else
            Succeed();
    }
}
