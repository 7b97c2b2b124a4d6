/*
 * Chooses a level to play, or null when it is better to wait. Pick tries the newest level and then
 * falls back on won ones. Note has to follow each run, since its records limit the runs of a
 * visit, spread the replays and answer HasLost.
 */
using OrvoGame;
using OrvoGame.Level;

namespace Tolvan.Play;

/// <summary>Which level is worth the energy. New ones come first, and energy is saved up for them.</summary>
internal sealed class LevelChoice(Visit visit)
{
    private const int MostRunsOfAVisit = 3;

    private readonly List<(int Visit, LevelEntry Level)> _runs = [];
    private readonly HashSet<LevelEntry> _lost = [];

    private static IEnumerable<LevelEntry> Won =>
        Enumerable.Range(0, LevelManager.Info.LatestLevelIndex).Select(static index => new LevelEntry(index))
            .Where(static level => level is { Row: not null, HasStars: true, IsFinished: false });

    /// <param name="needsWins">A task asks for them, so any cheap one will do.</param>
    public LevelEntry? Pick(bool needsWins)
    {
        if (_runs.Count(run => run.Visit == visit.Number) >= MostRunsOfAVisit)
            return null;
        var next = new LevelEntry(LevelManager.Info.LatestLevelIndex);
        if (next is { Row: not null, IsAffordable: true })
            return next;
        var common = Won.Where(static level => !level.IsChallenge);
        // The cheapest wins, and among equals the one with the fewest runs.
        if (needsWins)
            return Affordable(common.OrderBy(static level => level.Cost).ThenBy(RunsOf).Take(1));
        // There is a new level but not the energy for it, and a replay would use up the savings.
        if (next.Row is not null)
            return null;
        // Reached only when no new level is left. The last common level joins in even with all its
        // stars, so there is something to play when none are lacking.
        return Affordable(Won.Where(LacksStars).Concat(common.TakeLast(1)).OrderBy(RunsOf).Take(1));
    }

    public void Note(LevelEntry level, bool isWon)
    {
        _runs.Add((visit.Number, level));
        if (!isWon)
            _lost.Add(level);
    }

    /// <summary>The next time it thinks before it plays.</summary>
    public bool HasLost(LevelEntry level) => _lost.Contains(level);

    /// <summary>
    /// The cast to a nullable makes an empty sequence give null.
    /// </summary>
    private static LevelEntry? Affordable(IEnumerable<LevelEntry> levels) =>
        levels.Where(static level => level.IsAffordable).Cast<LevelEntry?>().FirstOrDefault();

    private static bool LacksStars(LevelEntry level) =>
        !Enumerable.Range(0, Configure.Level.MISSION_COUNT).All(level.HasStar);

    /// <summary>
    /// Counts the runs of all visits, unlike the limit in Pick.
    /// </summary>
    private int RunsOf(LevelEntry level) => _runs.Count(run => run.Level == level);
}
