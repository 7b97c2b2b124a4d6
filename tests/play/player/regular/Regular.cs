using OrvoGame.Helper;
using OrvoGame.Level;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>
/// Somebody who comes four times a day, for weeks: first the errands, then the camp. It reads the game's state to
/// decide, but changes it by pointer alone.
/// </summary>
/// <param name="player">A beginner, online: new, or on a game that a regular has kept.</param>
public sealed class Regular(TestPlayer player, int seed)
{
    private const int Visits = 4;
    private const int TutorialLevels = 3;
    private const double Morning = 8;
    private const double Evening = 21;
    private const double LatestStart = 14;
    private const int ShortestStay = 5 * 60;
    private const int LongestStay = 8 * 60;

    /// <summary>Seconds with nothing to do after which it leaves early.</summary>
    private const int Boredom = 45;

    private readonly Random _random = new(seed);

    public Errands Errands { get; } = new(player, seed);

    /// <summary>Comes at the end of every visit, while the game still runs.</summary>
    public Action? AfterVisit { get; set; }

    /// <summary>Begins with the game running or quit, and ends in the evening with the camp on the screen.</summary>
    public void LiveDay()
    {
        var now = player.Clock.UtcNow;
        var (day, first) = now.Hour < LatestStart
            ? (now.Date, Math.Max(now.TimeOfDay.TotalHours, Morning))
            : (now.Date.AddDays(1), Morning);
        for (var visit = 0; visit < Visits; visit++)
        {
            var hour = double.Lerp(first, Evening, visit / (Visits - 1.0)) - _random.NextDouble();
            ComeAt(day.AddHours(hour));
            Visit();
            AfterVisit?.Invoke();
        }
    }

    private void ComeAt(DateTime time)
    {
        var away = (time - player.Clock.UtcNow).TotalSeconds;
        if (away > 0 || Host.HasQuit)
            player.Restart(Math.Max(away, 0));
    }

    private void Visit()
    {
        var pupil = new Pupil(player, _random.Next()) { LevelsToWin = TutorialLevels };
        pupil.PlayUntil(static () => LevelManager.Info.LatestLevelIndex >= TutorialLevels && IsAtHome());
        Errands.Run();

        var keeper = new Keeper(player, Errands.Done, _random.Next());
        var end = player.PlayedSeconds + _random.Next(ShortestStay, LongestStay);
        pupil.CampHabits = keeper.TakeTurn;
        pupil.PlayUntil(() => (player.PlayedSeconds > end || keeper.IdleSeconds > Boredom) && IsAtHome());
    }

    private static bool IsAtHome() => WorldHelper.IsCampWorld() && !Sight.IsDisturbed;
}
