/*
 * Plays one visit in turns: Play lets rough hands loose for a stretch, proves through WayOut that
 * input still works, and now and then plays calmly, until the rough frames are used up. The
 * checking hangs on the player's Stepped event, where Watch calls Look to count the frame, audit,
 * and draw whether to save or quit. The dice are seeded in the constructor, so the order of draws
 * is part of what makes a visit repeatable. Snapshots go to RoughLife, which reloads and disposes
 * of them.
 */
using GameSDK;
using OrvoGame.Helper;
using OrvoGame.Level;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Rough;

/// <summary>
/// Rough hands on a started game, with stretches of calm play that bring it on. All the while the audit looks on and
/// saves are written, to be loaded again when the visit is over.
/// </summary>
internal sealed class RoughVisit
{
    private const int AuditFrames = 7;
    private const int FramesPerQuit = 4000;

    private readonly TestPlayer _player;
    private readonly RoughLife _life;
    private readonly Dice _dice;
    private readonly Dice _saveDice;
    private readonly RoughHands _hands;
    private readonly Audit _audit;
    private int _frame;
    private int _roughFrames;

    public RoughVisit(TestPlayer player, RoughLife life, int seed)
    {
        (_player, _life, _dice) = (player, life, new Dice(seed));
        // Saves draw from dice of their own, so that another number of reloads doesn't shift the
        // draws that steer the play: RoughLife compares two lives that differ in Reloads.
        _saveDice = new Dice(_dice.Next());
        _hands = new RoughHands(player, _dice.Next()) { Noted = name => Coverage.Note("mischief", name) };
        _audit = new Audit(player);
        // Witness takes its first look in its own constructor, before anyone can subscribe, so a
        // game that already runs is taken up by calling Listen directly.
        _audit.Witness.Started += Listen;
        Listen();
    }

    private Coverage Coverage => _life.Coverage;

    /// <summary>Returns the save at which the program is thought to be killed.</summary>
    public Snapshot Play(int frames)
    {
        Snapshot? last = null;
        _player.Stepped += Watch;
        while (last is null)
        {
            Rage(_dice.Next(100, 1200));
            if (Sight.Window is { } window)
                Coverage.Count("windows left", window.GetType().Name);
            WayOut.Find(_player);
            Coverage.Count("checks", "ways out");
            if (_dice.OneIn(3))
                PlayCalmly(_dice.Next(5, 45));
        }

        _player.Stepped -= Watch;
        return last;

        void Watch()
        {
            Look();
            if (last is null && _roughFrames >= frames && Witness.IsPlaying)
                last = Keep(Snapshot.OfSave, _audit.Witness.Moment);
        }
    }

    private void Rage(int frames)
    {
        Coverage.IsRough = true;
        _player.FrameSeconds = 1f / (_dice.OneIn(3) ? 20 : 60);
        // Only Look raises _roughFrames, by way of Watch and while IsRough is on, so the flag must
        // be set before the loop or it wouldn't end. A gesture isn't cut short, and the stretch
        // may run over.
        for (var until = _roughFrames + frames; _roughFrames < until;)
            _hands.Fumble();
        Coverage.IsRough = false;
    }

    /// <summary>The end of a level is left to rough hands.</summary>
    private void PlayCalmly(int seconds)
    {
        _player.Resize(720, 1280);
        _player.Step(2);
        var (until, attempt) = (_player.PlayedSeconds + seconds, _dice.Next());
        var habits = new HabitPlayer(_player, attempt);
        if (WorldHelper.IsActivityWorld())
            habits.PlayUntil(() => _player.PlayedSeconds > until || !Sight.IsMapFree);
        else
            new Pupil(_player, attempt) { CampHabits = habits.TakeTurn, LevelsToWin = DrawAmbition() }
                .PlayUntil(() => _player.PlayedSeconds > until || LevelManager.LevelController?.IsOver == true);
    }

    private int DrawAmbition() =>
        _dice.OneIn(2) ? 0 : Math.Min(LevelManager.Info.LatestLevelIndex + 1, LevelManager.LevelCount - 1);

    private void Look()
    {
        _frame++;
        _roughFrames += Coverage.IsRough ? 1 : 0;
        Coverage.Count("frames", Coverage.IsRough ? "rough" : "calm");
        if (!Witness.IsPlaying)
            return;
        if (_frame % AuditFrames == 0)
        {
            _audit.Check();
            // One entry per audit: a sabotaged life takes the peaceful one's entries off the queue
            // in the same order.
            _life.Note(Snapshot.CountAll(_audit.Witness));
            Coverage.Count("checks", "audits");
        }

        var moment = _audit.Witness.Moment;
        // With Reloads at 1, a frame at rest is saved with a chance of 0.3 in 1000, one in a combo
        // with 30 in 1000.
        if (_saveDice.NextDouble() * 1000 < _life.Reloads * Interest(moment))
            Keep(Snapshot.OfSave, moment);
        // Calm frames don't quit, as it is Fumble that starts the program again. The chance is 30
        // in 4000 in a combo and 0.3 in 4000 at rest.
        if (Coverage.IsRough && _dice.NextDouble() * FramesPerQuit < Interest(moment)
            && !Widgets.IsShown("LoaderUI"))
            Quit(moment);
    }

    /// <summary>In the middle of a gesture. The hands start the program again.</summary>
    private void Quit(string? moment)
    {
        Coverage.Note("mischief", "quit");
        Keep(Snapshot.OfQuit, moment);
        _hands.StayAway();
    }

    /// <summary>The shorter and rarer, the more likely a frame of it is saved.</summary>
    private static double Interest(string? moment) => moment switch
    {
        null => 0.3,
        "combo" or "merge of workers" => 30,
        "merge" => 4,
        "reward" or "mist" => 2,
        _ => 1,
    };

    private Snapshot Keep(Func<TestPlayer, Audit, string, Snapshot> take, string? moment)
    {
        Coverage.Count("reloads", moment ?? "other");
        var snapshot = take(_player, _audit, $"in frame {_frame} ({moment ?? "at rest"})");
        _life.Keep(snapshot);
        return snapshot;
    }

    private void Listen()
    {
        Coverage.Listen();
        if (_dice.OneIn(2))
            PracticeAds.Install();
    }
}
