using OrvoFramework.Helper;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

/// <summary>Unpacks into a folder of its own; only a whole save gets from there to the real one's place.</summary>
internal sealed class SyncUnZipFileStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.UnZipFile, SyncErrorCode.UnZipFile)
{
    /// <summary>A hundred times a full camp.</summary>
    internal const int LargestSave = 64 << 20;

    private static string Folder => Configure.ArchiveFilePath + ".unpacked";

    protected override void Work()
    {
        Status.SetContentInfo("UnZip File : " + SyncTransmitter.DownloadZipPath);
        DeleteFolder();
        var entries = 0;
        ZipHelper.UnZipFile(
            SyncTransmitter.DownloadZipPath, Folder, Configure.SyncPassword, overwrite: true, CheckSize,
            _ => ++entries == 1 ? true : throw new InvalidDataException("more than a save"));
        PlayerManager.ArchiveSys.ReplaceArchive(Path.Combine(Folder, Path.GetFileName(Configure.ArchiveFilePath)));
        Transmitter.IsReplaced = true;
        Host.Preferences.Set(PlayerPrefsKey.SyncRestored, 1);
        // A lesson that was under way at the upload goes on in the camp.
        Host.Preferences.Delete(PlayerPrefsKey.LastRecord);
        Succeed();
    }

    protected override void TidyUp()
    {
        File.Delete(SyncTransmitter.DownloadZipPath);
        DeleteFolder();
    }

    private static void CheckSize(string entry, long written, long size)
    {
        if (written > LargestSave)
            throw new InvalidDataException("too large for a save");
    }

    private static void DeleteFolder()
    {
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
    }
}
