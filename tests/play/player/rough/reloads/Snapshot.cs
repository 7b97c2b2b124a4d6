using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.World;

namespace Tolvan.Play.Rough;

/// <summary>The player's folder right after a save, and what the live game held then.</summary>
public sealed class Snapshot : IDisposable
{
    /// <summary>The loading takes less, so no time away is handed out that would change what is held.</summary>
    private static readonly TimeSpan HeadStart = TimeSpan.FromMinutes(1);

    private static readonly string[] WorldNames = ["camp", "level", "island"];

    private readonly string _when;
    private readonly Holdings _purse;
    private readonly Holdings[] _worlds;
    private readonly int _loaded;

    private Snapshot(TestPlayer player, Witness witness, string when)
    {
        (_when, Zone, _loaded) = (when, player.Clock.Zone, Array.FindIndex(Records, IsLoaded));
        (_purse, _worlds) = (Holdings.Purse(), CountWorlds(witness));
    }

    public string Folder { get; } = Folders.Temporary().Persistent;

    public TimeZoneInfo Zone { get; }

    private static WorldInfo[] Records =>
        [HomeManager.GetWorldInfo(), LevelManager.Info.CurrentWordInfo, PlayerManager.GetActivityInfo().WorldInfo];

    /// <summary>Writes a save now, as the game does by itself. That must leave the live game as it is.</summary>
    public static Snapshot OfSave(TestPlayer player, Audit audit, string when)
    {
        var snapshot = new Snapshot(player, audit.Witness, $"saved {when}");
        PlayerManager.ArchiveSys.SaveDuringPlay();
        Host.Preferences.Flush();
        snapshot.Compare(CountWorlds(audit.Witness), "after saving");
        audit.Check();
        KeptGame.Keep(player, snapshot.Folder);
        return snapshot;
    }

    /// <summary>Closes the program now.</summary>
    public static Snapshot OfQuit(TestPlayer player, Audit audit, string when)
    {
        var snapshot = new Snapshot(player, audit.Witness, $"quit {when}");
        player.Quit();
        KeptGame.Keep(player, snapshot.Folder);
        return snapshot;
    }

    /// <summary>What is held now, at home and in every world.</summary>
    internal static Holdings[] CountAll(Witness witness) => [Holdings.Purse(), .. CountWorlds(witness)];

    /// <summary>Once the live player is gone: starts from the folder, and builds the world that was shown.</summary>
    public void Reload()
    {
        using var player = new TestPlayer(isOnline: true, from: Folder, starts: false);
        player.Clock.Zone = Zone;
        player.Clock.UtcNow -= HeadStart;
        player.Launch();

        // The camp is counted as soon as it stands, before it is given the time that was spent in other worlds.
        Holdings? built = null;
        EventManager.Register<LoadWorldEvent>(_ => built = Holdings.OfLoadedWorld(null));
        player.WaitUntil(static () => Witness.IsPlaying);
        var worlds = Records.Select(record => IsLoaded(record) ? built! : Holdings.Of(record)).ToArray();
        if (_loaded >= 0 && Records[_loaded] is var shown && !IsLoaded(shown))
        {
            WorldManager.LoadWorld(shown.WorldIndex, shown, 1);
            worlds[_loaded] = built!;
        }

        Compare(worlds, "after loading");
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    private static bool IsLoaded(WorldInfo record) =>
        record.ElementInfo == WorldManager.GetWorld()?.GetElementLayerInfo();

    private static Holdings[] CountWorlds(Witness witness) =>
        [.. Records.Select(record => IsLoaded(record) ? Holdings.OfLoadedWorld(witness) : Holdings.Of(record))];

    private void Compare(Holdings[] worlds, string step)
    {
        _purse.MustEqual(Holdings.Purse(), $"{_when}, {step}");
        for (var i = 0; i < worlds.Length; i++)
            _worlds[i].MustEqual(worlds[i], $"{_when}, the {WorldNames[i]} {step}");
    }
}
