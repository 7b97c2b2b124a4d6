using OrvoFramework.Helper;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

/// <summary>Waits for the save, and packs it beside the game: a full camp takes longer than a frame.</summary>
internal sealed class SyncZipFileStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.ZipFile, SyncErrorCode.ZipFile)
{
    private const int ZipLevel = 5;

    private bool _isWaiting;

    protected override void Work()
    {
        Status.SetContentInfo("Zip Archive File");
        _isWaiting = true;
    }

    protected override void OnTick(float deltaTime)
    {
        if (!_isWaiting || PlayerManager.ArchiveSys.IsSaving)
            return;
        _isWaiting = false;
        Attempt(Pack);
    }

    private void Pack()
    {
        if (PlayerManager.ArchiveSys.HasFailed)
            throw new IOException("the save on disk is an old one");
        var (path, password) = (Configure.ArchiveFilePath, Configure.SyncPassword);
        var save = BusyFile.Read(SaveFile.NewestPath);
        // A second less, so that the next login doesn't take it for the better save.
        Data.Summary = SyncTransmitter.GetLocalSummary(SyncTransmitter.GetGameTime() - 1);
        Host.MainThread.Await(
            () => Task.FromResult(ZipHelper.ZipBytes(Path.GetFileName(path), save, password, ZipLevel)),
            InTime<byte[]>(zip => Attempt(() => Keep(zip))));
    }

    private void Keep(byte[] zip)
    {
        AtomicFile.Write(SyncTransmitter.UploadZipPath, zip, isPrivate: true);
        Succeed();
    }
}
