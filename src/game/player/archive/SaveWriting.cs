using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Log;

namespace OrvoGame.Player;

/// <summary>
/// One save on its way to the disk, and then its backup. It holds the game as it was when it was made.
/// </summary>
internal sealed class SaveWriting
{
    private readonly string _path = Configure.ArchiveFilePath;
    private readonly string _backup = Configure.ArchiveBackupFilePath;
    private readonly ArchiveCodec _codec;
    private Task? _storing;
    private Exception? _saveFault;
    private Exception? _backupFault;

    /// <param name="codec">Its own until it has ended.</param>
    public SaveWriting(PlayerInfo info, ArchiveCodec codec)
    {
        _codec = codec;
        if (_codec.Encode(info))
            Content = _codec.Hash();
    }

    /// <summary>The same as long as nothing but clocks has moved. Null when the game can't be saved.</summary>
    public int? Content { get; }

    public bool IsOver => _storing is not { IsCompleted: false };

    /// <param name="isBesideGame">No frame waits for the disk.</param>
    public void Begin(bool isBesideGame)
    {
        if (Content is null)
            return;
        OLogger.OInfo("Archive - Write");
        _storing = Task.CompletedTask;
        if (isBesideGame && Host.Setup.HasThreads)
            _storing = Task.Run(Store);
        else
            Store();
    }

    /// <summary>Waits for the end, and reports what failed. False when neither file could be replaced.</summary>
    public bool Finish()
    {
        if (_storing is null)
        {
            SaveFile.Fail("encode archive failed", "Archive - Encode Error");
            return false;
        }
        _storing.GetAwaiter().GetResult();
        if (_backupFault is not null)
            SaveFile.Fail("backup archive failed", "Archive - Backup Error : " + _backupFault.Message);
        if (_saveFault is not null)
        {
            OLogger.OError(_saveFault.Message);
            SaveFile.Fail("save archive failed", "Archive - Save Error");
            if (_backupFault is not null)
                return false;
        }
        SaveFile.BackupLead = _saveFault is not null ? 1 : _backupFault is not null ? -1 : 0;
        OLogger.OWarning("Archive - Save!");
        return true;
    }

    private static Exception? TryWrite(string path, ReadOnlySpan<byte> bytes)
    {
        try
        {
            AtomicFile.Write(path, bytes, isPrivate: true);
            return null;
        }
        catch (Exception exception) // thrown where the next save waits for this one, it would stop that too
        {
            return exception;
        }
    }

    private void Store()
    {
        var bytes = _codec.Seal();
        _saveFault = TryWrite(_path, bytes);
        _backupFault = TryWrite(_backup, bytes);
    }
}
