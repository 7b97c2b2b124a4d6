using OrvoFramework.Helper;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

internal sealed class SyncZipFileStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.ZipFile, SyncErrorCode.ZipFile)
{
    private const int ZipLevel = 5;

    protected override void Work()
    {
        Status.SetContentInfo("Zip Archive File");
        ZipHelper.ZipFile(
            SyncTransmitter.UploadZipPath, Configure.ArchiveFilePath, Configure.SyncPassword, ZipLevel,
            overwrite: true);
        // A second less, so that the next login doesn't take it for the better save.
        Data.Summary = SyncTransmitter.GetLocalSummary(SyncTransmitter.GetGameTime() - 1);
        Succeed();
    }
}
