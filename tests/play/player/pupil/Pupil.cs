using OrvoGame.Helper;
using OrvoGame.Level;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>
/// A new player who does what the screen asks for, and never looks at the tutorial's state. Levels it plays by habit.
/// In the camp it does nothing unasked, unless it has <see cref="CampHabits"/>.
/// </summary>
/// <param name="attempt">Each number plays a little differently.</param>
public sealed class Pupil(TestPlayer player, int attempt = 0)
{
    private const float FrameSeconds = 1f / 20;
    private const float Pause = 0.25f;
    private const float Patience = 60;
    private const int GivingUp = 3;

    private readonly Pointers _pointers = new(player);
    private readonly Windows _windows = new(player);
    private readonly MapHints _hints = new(player, attempt);
    private readonly HabitPlayer _habits = new(player, attempt);

    /// <summary>It goes to the levels by itself until it has won so many.</summary>
    public int LevelsToWin { get; set; }

    /// <summary>One turn in the camp when the screen asks for nothing. False: it has found nothing to do.</summary>
    public Func<bool>? CampHabits { get; set; }

    /// <summary>Comes before each of its looks at the screen: for a test to disturb it.</summary>
    public Action? BeforeTurn { get; set; }

    private static int Won => LevelManager.Info.LatestLevelIndex;

    /// <summary>Fails when it has found nothing to do for a minute, or the time is over.</summary>
    public void PlayUntil(Func<bool> isOver, float minutes = 20)
    {
        var frameSeconds = player.FrameSeconds;
        player.FrameSeconds = FrameSeconds;
        var (idle, played) = (0.0, 0.0);
        while (!isOver())
        {
            BeforeTurn?.Invoke();
            var before = player.PlayedSeconds;
            var hasActed = Act(isOver);
            if (!hasActed)
                player.Wait(Pause);
            var took = player.PlayedSeconds - before;
            (idle, played) = (hasActed ? 0 : idle + took, played + took);
            if (idle > Patience || played > minutes * 60)
                throw new PlayException($"Lost after {played:0} s, {idle:0} of them idle.\n{Sight.Describe()}");
        }

        player.FrameSeconds = frameSeconds;
    }

    private bool Act(Func<bool> isOver)
    {
        if (Sight.IsBlocked)
            return false;
        if (Sight.IsLed)
            return _pointers.Follow();
        if (Sight.HasWindow)
            return _windows.Answer(startsLevels: Won < LevelsToWin || !Sight.HasWayHome);
        if (_pointers.FollowArrow())
            return true;
        if (WorldHelper.IsNotWorld())
            return UseLevelMap();
        if (WorldHelper.IsLevelWorld())
            return PlayLevel(isOver);
        return _hints.Follow() || (Won < LevelsToWin && !Sight.HasHand && _pointers.Tap(Sight.Bar("NavLevel")))
            || (WorldHelper.IsCampWorld() && CampHabits?.Invoke() == true);
    }

    private bool UseLevelMap()
    {
        if (Won >= LevelsToWin && Sight.HasWayHome)
            return _pointers.Tap(Sight.Bar("NavCamp"));
        var isle = $"LevelSceneItem_{Won}/Content/ClickArea";
        if (_pointers.Tap(Widgets.Find(isle)))
            return true;
        player.ScrollToIsle(Won, static () => WorldHelper.IsNotWorld() && !Sight.IsDisturbed);
        return false;
    }

    /// <summary>A run that leads nowhere is begun again.</summary>
    private bool PlayLevel(Func<bool> isOver)
    {
        if (LevelManager.LevelController is not { IsOver: false } level)
            return false;
        _habits.Aims = [0, 1, 2, 3];
        _habits.PlayUntil(IsDisturbed);
        if (_habits.Frustration > GivingUp)
        {
            _habits.Aims = [0];
            _habits.PlayUntil(IsDisturbed);
        }

        if (_habits.Frustration > GivingUp)
            _windows.RestartLevel();
        return true;

        bool IsDisturbed()
        {
            BeforeTurn?.Invoke();
            return level != LevelManager.LevelController || level.IsOver || _habits.Frustration > GivingUp
                || Sight.IsDisturbed || isOver();
        }
    }
}
