using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Log;

namespace OrvoGame.Player;

/// <summary>One save on its way to the disk, and then its backup. It holds the game as it was when it began.</summary>
internal sealed class SaveWriting
{
    private readonly Task? _storing;
    private Exception? _saveFault;
    private Exception? _backupFault;

    /// <param name="isBesideGame">No frame waits for the disk.</param>
    public SaveWriting(PlayerInfo info, bool isBesideGame)
    {
        var (path, backup) = (Configure.ArchiveFilePath, Configure.ArchiveBackupFilePath);
        var codec = new ArchiveCodec(path);
        if (!codec.Encode(info))
            return;
        OLogger.OWarning("Archive - Write");
        _storing = Task.CompletedTask;
        if (isBesideGame && Host.Setup.HasThreads)
            _storing = Task.Run(() => Store(codec, path, backup));
        else
            Store(codec, path, backup);
    }

    public bool IsOver => _storing is not { IsCompleted: false };

    /// <summary>Waits for the end, and reports what failed. False when the old save is still the one on disk.</summary>
    public bool Finish()
    {
        if (_storing is null)
        {
            SaveFile.Fail("encode archive failed", "Archive - Encode Error");
            return false;
        }
        _storing.GetAwaiter().GetResult();
        if (_saveFault is not null)
        {
            OLogger.OError(_saveFault.Message);
            SaveFile.Fail("save archive failed", "Archive - Save Error");
            return false;
        }
        if (_backupFault is not null)
            SaveFile.Fail("backup archive failed", "Archive - Backup Error : " + _backupFault.Message);
        OLogger.OWarning("Archive - Save!");
        return true;
    }

    private static Exception? TryWrite(string path, ReadOnlySpan<byte> bytes)
    {
        try
        {
            AtomicFile.Write(path, bytes);
            return null;
        }
        catch (Exception exception) // thrown where the next save waits for this one, it would stop that too
        {
            return exception;
        }
    }

    private void Store(ArchiveCodec codec, string path, string backup)
    {
        var bytes = codec.Seal();
        _saveFault = TryWrite(path, bytes);
        if (_saveFault is null)
            _backupFault = TryWrite(backup, bytes);
    }
}
