using System.Security.Cryptography;
using OrvoGame;

namespace Tolvan.Play.Rough;

/// <summary>
/// Two rough visits, the same for each seed: one to a game of some age, and one to what a kill in the middle of the
/// first has left. It throws at the first fault.
/// </summary>
/// <param name="frames">Of rough hands, in both together.</param>
public sealed class RoughLife(Age age, int seed, int frames)
{
    private readonly List<Snapshot> _snapshots = [];

    /// <summary>At each audit of a life in peace.</summary>
    private Queue<Holdings[]> _held = [];

    public Coverage Coverage { get; init; } = new();

    /// <summary>About so many saves in 1000 frames are loaded again. The play is the same with any number.</summary>
    public int Reloads { get; init; } = 1;

    /// <summary>Listeners fail in it. It is lived in peace first, and must hold the same at every moment.</summary>
    public bool IsSabotaged { get; init; }

    /// <summary>Returns all that is held in the end, by which two lives can be compared.</summary>
    public string Live()
    {
        if (!IsSabotaged)
            return Play();
        var peace = new RoughLife(age, seed, frames) { Reloads = 0 };
        var due = peace.Live();
        _held = peace._held;
        var end = Play();
        return end == due ? end : throw new PlayException($"With a saboteur it ends otherwise:\n{due}\n{end}");
    }

    internal void Keep(Snapshot snapshot) => _snapshots.Add(snapshot);

    internal void Note(Holdings[] held)
    {
        if (!IsSabotaged)
            _held.Enqueue(held);
        else
            foreach (var (due, now) in _held.Dequeue().Zip(held))
                due.MustEqual(now, "With a saboteur");
    }

    private string Play()
    {
        var dice = new Random(seed);
        try
        {
            var (killed, _) = Visit(age, TimeZoneInfo.Utc, dice);
            var (_, end) = Visit(Age.Kept(killed.Folder), killed.Zone, dice);
            _snapshots.ForEach(static snapshot => snapshot.Reload());
            return end;
        }
        finally
        {
            _snapshots.ForEach(static snapshot => snapshot.Dispose());
            _snapshots.Clear();
        }
    }

    private (Snapshot Killed, string End) Visit(Age start, TimeZoneInfo zone, Random dice)
    {
        using var player = new TestPlayer(
            isOnline: true, isBeginner: start.IsBeginner, seed: dice.Next(1, int.MaxValue), from: start.Folder,
            starts: false);
        player.Clock.Zone = zone;
        if (IsSabotaged)
            _ = new Saboteur(player, seed + (start == age ? 1 : 2), Coverage);
        player.Start();
        start.Arrive(player, dice.Next());
        try
        {
            var killed = new RoughVisit(player, this, dice.Next()).Play(frames / 2);
            if (start != age)
                age.Outgrow?.Invoke(player);
            player.Quit();
            var save = SHA256.HashData(File.ReadAllBytes(Configure.ArchiveFilePath));
            return (killed, $"{player.Clock.UtcNow:O} {Stage.Owned()} {Convert.ToHexStringLower(save)[..8]}");
        }
        catch (Exception fault)
        {
            throw new PlayException(
                $"After {player.PlayedSeconds:0.00} s of the {(start == age ? "first" : "second")} visit, "
                + $"at {player.Window.Width}x{player.Window.Height}: {fault}\nBefore it, by frame: {Coverage.Trail}");
        }
    }
}
