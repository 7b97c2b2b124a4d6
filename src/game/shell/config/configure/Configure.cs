using OrvoFramework.Helper;

namespace OrvoGame;

/// <summary>The fixed numbers, names and assets of the game; each part of it has its own group.</summary>
public static partial class Configure
{
    public const float WindowWidth = 720;
    public const float WindowHeight = 1280;

    /// <summary>Seconds between two automatic saves. With the writing, a crash costs less than half a minute.</summary>
    public const float MinArchiveTime = 25;

    /// <summary>Lifts flying rewards above everything.</summary>
    public const int FlyItemSortInOrder = 20000;

    public static readonly Vector2 WindowSize = new(WindowWidth, WindowHeight);

    /// <summary>No tile.</summary>
    public static readonly Vector2Int InvalidTileIndex = new(-1, -1);

    public static SceneObject CanvasRoot => Host.RootCanvas!.Object;

    public static string ArchiveFilePath => PathHelper.GetPersistentDataPath("arc.ob");

    public static string ArchiveBackupFilePath => PathHelper.GetPersistentDataPath("arc.ob.bak");

    /// <summary>Of the zip that the cloud holds; the same on every device.</summary>
    public static string SyncPassword =>
        Deployment.Get("SYNC_PASSWORD") is { Length: > 0 } password ? password : "pemu";

    public static string UserStatusDataFileDir => PathHelper.GetPersistentDataPath("server_analyze");

    public static string UserStatusDataFileBackupDir => PathHelper.GetPersistentDataPath("server_analyze_debug");

    /// <summary>The save and its copies, the preferences, what the server keeps or is owed, and the lock.</summary>
    public static bool IsPlayersFile(string path) => Array.Exists(
        ["arc.ob", "preferences.", "server", "running.", "start."],
        start => path.StartsWith(start, StringComparison.OrdinalIgnoreCase));
}
