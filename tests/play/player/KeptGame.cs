namespace Tolvan.Play;

/// <summary>A copy of a player's folder, which the test player and the real program can play on.</summary>
public static class KeptGame
{
    private const string Save = "arc.ob";
    private const string TimeFile = "kept";

    public static bool IsIn(string folder) => File.Exists(Path.Combine(folder, Save));

    /// <summary>The folder as it is now: the player has quit, or is thought to be killed.</summary>
    public static void Keep(TestPlayer player, string folder)
    {
        Copy(player.Folders.Persistent, folder);
        File.WriteAllText(Path.Combine(folder, TimeFile), $"{player.Clock.UtcNow.Ticks}");
    }

    /// <summary>Returns the time at which it was kept; for what a real player has sent, that of the save.</summary>
    public static DateTime Restore(string folder, Folders into)
    {
        Copy(folder, into.Persistent);
        var time = Path.Combine(folder, TimeFile);
        if (File.Exists(time))
            return new DateTime(long.Parse(File.ReadAllText(time)), DateTimeKind.Utc);
        return IsIn(folder)
            ? File.GetLastWriteTimeUtc(Path.Combine(folder, Save))
            : throw new PlayException($"No game is kept in {folder}.");
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }
}
