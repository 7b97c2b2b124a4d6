/*
 * Keeps the queue of unsent reports across restarts. Add stores a report under a new number and
 * appends that number to the list, GetJson reads it back, and Remove takes it off the list and
 * deletes its file. The list in memory is written to the preferences after each change.
 */
using System.Text;
using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoGame;
using OrvoGame.Player;

namespace Server;

/// <summary>The reports that the server hasn't accepted yet: a file each, and their list in the preferences.</summary>
internal sealed class ServerAnalyzeDataManager
{
    /// <summary>
    /// The ids serve as file names, so parts that aren't plain digits are dropped: "3,,x7,12" gives
    /// 3 and 12. The stored order, oldest first, is kept.
    /// </summary>
    private readonly List<string> _ids =
    [
        .. Host.Preferences.GetText(PlayerPrefsKey.LocalUserStatusIds).Split(',')
            .Where(static id => id.Length > 0 && id.All(char.IsAsciiDigit)),
    ];

    /// <summary>
    /// The default equals no real date, so a player without a report gets one at the first check.
    /// </summary>
    public static string GetLastTimestamp() => Host.Preferences.GetText(PlayerPrefsKey.UtcTimeForServer, "00/00/0000");

    /// <summary>Empty when its file is gone.</summary>
    public static string GetJson(string id) => File.Exists(PathOf(id)) ? File.ReadAllText(PathOf(id)) : "";

    public bool Have() => _ids.Count > 0;

    /// <summary>The oldest.</summary>
    public string? Get() => _ids.FirstOrDefault();

    public void Add(string json, string utcDateNow)
    {
        // The counter isn't lowered by Remove, so numbers aren't reused: after 7 comes "8", even
        // if 7 is gone.
        var number = Host.Preferences.GetInt(PlayerPrefsKey.LocalUserStatusIndex) + 1;
        Host.Preferences.Set(PlayerPrefsKey.LocalUserStatusIndex, number);
        Host.Preferences.Set(PlayerPrefsKey.UtcTimeForServer, utcDateNow);
        var id = $"{number}";
        Write(Configure.UserStatusDataFileDir, id, json);
        OLogger.OWarning("User Status Save To Local - " + id);
        // Listed after the file is written, so a failed write leaves no id without a report.
        _ids.Add(id);
        SaveIds();
        if (OrvoConfigure.IsDebugMode)
            Write(Configure.UserStatusDataFileBackupDir, id, json);
    }

    public void Remove(string id)
    {
        if (!_ids.Remove(id))
            return;
        // The list is saved first: an interruption here leaves a stray file rather than an id
        // without one.
        SaveIds();
        if (!File.Exists(PathOf(id)))
            return;
        File.Delete(PathOf(id));
        OLogger.OWarning("Delete User Status - " + id);
    }

    private static string PathOf(string id) => Path.Combine(Configure.UserStatusDataFileDir, id);

    private static void Write(string folder, string id, string json) =>
        AtomicFile.Write(Path.Combine(folder, id), Encoding.UTF8.GetBytes(json), isPrivate: true);

    private void SaveIds() => Host.Preferences.Set(PlayerPrefsKey.LocalUserStatusIds, string.Join(',', _ids));
}
