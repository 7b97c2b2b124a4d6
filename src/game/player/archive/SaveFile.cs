using OrvoFramework;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Log;

namespace OrvoGame.Player;

/// <summary>The save on disk and its backup. Neither is ever half written, and none is thrown away.</summary>
public static class SaveFile
{
    /// <summary>Whichever was written last: something may hold the save itself for long.</summary>
    public static string NewestPath => Paths[0];

    /// <summary>Above 0 the backup is newer than the save, below 0 it is older.</summary>
    internal static int BackupLead
    {
        get => Host.Preferences.GetInt(PlayerPrefsKey.BackupLead);
        set => Host.Preferences.Set(PlayerPrefsKey.BackupLead, value);
    }

    private static string[] Paths => BackupLead > 0
        ? [Configure.ArchiveBackupFilePath, Configure.ArchiveFilePath]
        : [Configure.ArchiveFilePath, Configure.ArchiveBackupFilePath];

    /// <summary>Null when there is no game to go on with.</summary>
    /// <exception cref="SaveOutOfReachException">A new game would overwrite it.</exception>
    public static PlayerInfo? Read()
    {
        if (!Host.Preferences.Has(PlayerPrefsKey.BackupLead) // as after damage to them
            && Read(Configure.ArchiveBackupFilePath) is { } backup && Read(Configure.ArchiveFilePath) is { } save)
            BackupLead = backup.GameTime.CompareTo(save.GameTime);
        foreach (var path in Paths)
        {
            if (Read(path) is { } info)
                return info;
            if (BackupLead != 0 && File.Exists(path)) // held for now, and the other one is old
                break;
        }
        if (Array.Find(Paths, File.Exists) is not { } unread)
            return null;
        throw SaveOutOfReachException.OfUnreadFile(unread);
    }

    /// <summary>A file of no use is set aside.</summary>
    /// <exception cref="SaveOutOfReachException">It is of use to a newer version.</exception>
    public static PlayerInfo? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        var codec = new ArchiveCodec(path);
        var info = new PlayerInfo();
        var isLoaded = codec.Load();
        var isWhole = isLoaded && codec.Decode(info);
        if (codec.IsTooNew)
            throw SaveOutOfReachException.OfNewerVersion();
        if (isWhole)
            return info;
        var name = Path.GetFileName(path);
        Analyzer.Debug.Report("del_archive", $"{(isLoaded ? "decode" : "parse")} archive {name} failed");
        codec.SetAside();
        if (isLoaded)
            Fail("decode archive failed", $"Archive - {name} Decode Error");
        else
            Fail("load archive failed", $"Archive - {name} Load Error");
        return null;
    }

    public static void SetCopyAside()
    {
        if (Array.Find(Paths, File.Exists) is { } path)
            UnusableFile.SetCopyAside(path);
    }

    /// <summary>If either stays, so does the newest.</summary>
    public static void Delete()
    {
        foreach (var path in Paths.Reverse())
            BusyFile.Delete(path);
    }

    internal static void Fail(string report, string message)
    {
        OrvoHooks.CrashReport?.Invoke(new OrvoException(report));
        OLogger.OError(message);
    }
}
