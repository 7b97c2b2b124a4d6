using OrvoGame;

namespace Tolvan.Play.Tests;

/// <summary>As on a full disk, the next save fails, and so does its backup. Until it is disposed.</summary>
internal sealed class HeldSaves : IDisposable
{
    private readonly DirectoryInfo _save = Directory.CreateDirectory(AtomicFile.DraftOf(Configure.ArchiveFilePath));

    private readonly DirectoryInfo _backup =
        Directory.CreateDirectory(AtomicFile.DraftOf(Configure.ArchiveBackupFilePath));

    public HeldSaves(TestPlayer player)
    {
        player.ExpectError(_save.Name);
        player.ExpectError("Archive - Save Error");
        player.ExpectError("Archive - Backup Error");
    }

    public void Dispose()
    {
        _save.Delete();
        _backup.Delete();
    }
}
