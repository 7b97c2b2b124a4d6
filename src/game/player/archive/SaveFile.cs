using OrvoFramework;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Log;

namespace OrvoGame.Player;

/// <summary>The save on disk and its backup. Neither is ever half written, and none is thrown away.</summary>
public static class SaveFile
{
    /// <summary>Null when there is no game to go on with.</summary>
    /// <exception cref="SaveOutOfReachException">A new game would overwrite it.</exception>
    public static PlayerInfo? Read()
    {
        string[] paths = [Configure.ArchiveFilePath, Configure.ArchiveBackupFilePath];
        foreach (var path in paths)
            if (Read(path) is { } info)
                return info;
        if (Array.Find(paths, File.Exists) is not { } unread)
            return null;
        throw new SaveOutOfReachException(unread);
    }

    /// <summary>A file of no use is set aside.</summary>
    public static PlayerInfo? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        var codec = new ArchiveCodec(path);
        var info = new PlayerInfo();
        var isLoaded = codec.Load();
        if (isLoaded && codec.Decode(info))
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
        var path = File.Exists(Configure.ArchiveFilePath) ? Configure.ArchiveFilePath : Configure.ArchiveBackupFilePath;
        if (File.Exists(path))
            UnusableFile.SetCopyAside(path);
    }

    internal static void Fail(string report, string message)
    {
        OrvoHooks.CrashReport?.Invoke(new OrvoException(report));
        OLogger.OError(message);
    }
}
