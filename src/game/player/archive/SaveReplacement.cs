using OrvoFramework.Core.Archive;

namespace OrvoGame.Player;

/// <summary>Puts another save in the place of the player's own. When that throws, the own one is untouched.</summary>
internal static class SaveReplacement
{
    /// <summary>The ordinary backup soon follows the new save, so replaced ones have files of their own.</summary>
    private const int KeptCount = 3;

    public static void Install(string path)
    {
        var info = Examine(path);
        KeepAccount(info, path);
        KeepOwnSave();
        AtomicFile.Copy(path, Configure.ArchiveFilePath);
        SaveFile.BackupLead = -1;
        BusyFile.TryDelete(Configure.ArchiveBackupFilePath); // else it comes back if something looks at the new save
    }

    /// <summary>A missing record reads as a new one, so any archive would pass for a new game.</summary>
    private static PlayerInfo Examine(string path)
    {
        var codec = new ArchiveCodec(path);
        var info = new PlayerInfo();
        return File.Exists(path) && codec.Load() && codec.Decode(info) && !codec.IsTooNew
            && info.Home.MainWorldInfo.WorldIndex == Configure.Map.CAMPSITE_MAP_ID
                ? info
                : throw new InvalidDataException("no usable save");
    }

    /// <summary>A save from before the first sign-in would sign the player out.</summary>
    private static void KeepAccount(PlayerInfo info, string path)
    {
        if (info.Version.IsFirebaseUser() || !PlayerManager.GetVersionInfo().IsFirebaseUser())
            return;
        info.Version.SetFirebaseID(PlayerManager.GetVersionInfo().FirebaseID);
        var codec = new ArchiveCodec(path);
        if (!codec.Encode(info) || !codec.Save())
            throw new IOException("can't write the save");
    }

    /// <summary>The older ones move up only when the copy is there: tries on a full disk would push them out.</summary>
    private static void KeepOwnSave()
    {
        AtomicFile.Copy(SaveFile.NewestPath, KeptPath(0));
        for (var age = KeptCount; age > 0; age--)
            if (File.Exists(KeptPath(age - 1)))
                BusyFile.Move(KeptPath(age - 1), KeptPath(age));
    }

    private static string KeptPath(int age) => $"{Configure.ArchiveFilePath}.replaced-{age}";
}
