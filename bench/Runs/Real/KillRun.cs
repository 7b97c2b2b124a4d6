/*
 * Kills the program at chosen moments and checks that the next start loads nothing older than what
 * was already told as saved. Play settles a game and times a start, then takes the aims of Round
 * in turn until enough kills have landed. KillAndExamine works on the lasting folder, KillNewGame
 * on one of its own. Examine carries what is expected from one program to the next, in _last and
 * the two fields of seconds, so it has to follow each program on the lasting folder in order.
 */
using System.Diagnostics;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// The real program is played and killed, again and again, and has to go on from its last whole save. The seed gives
/// the aims and the moves; where exactly a kill lands is up to the machine.
/// </summary>
internal sealed class KillRun(VirtualScreen screen, int seed)
{
    /// <summary>
    /// 137, by convention the exit code after signal 9; any other means that the program ended
    /// before a kill came.
    /// </summary>
    private const int KilledCode = 128 + 9;

    /// <summary>What was done longer ago must be there.</summary>
    private const double MostSecondsLost = 30;

    private static readonly Aim[] Round =
    [
        Aim.Save, Aim.LongPlay, Aim.Start, Aim.Backup, Aim.Play, Aim.FirstStart, Aim.Record, Aim.Save, Aim.Profile,
    ];

    /// <summary>How the paths of the other files begin that are replaced whole.</summary>
    private static readonly string[] Records = ["server", "abtest", "preferences"];

    private readonly Random _luck = new(seed);
    private readonly PlayerFolder _folder = new(screen.Folder);
    private readonly HashSet<string> _camps = [];
    private readonly List<string> _cutOff = [];
    private SavedGame _last = null!;
    private double _playedSeconds;
    /// <summary>
    /// What the next program to load must have at least. Examine fills it from _playedSeconds only
    /// after its own check, because the program that was played had loaded before those moves.
    /// </summary>
    private double _owedSeconds;
    private TimeSpan _startTime;

    private enum Aim { FirstStart, Start, Play, LongPlay, Save, Backup, Record, Profile }

    public static bool Run(Options options)
    {
        var times = options.Number("times", 100);
        Console.WriteLine($"kills --seed {options.Seed} --times {times}");
        return VirtualScreen.Play(screen => new KillRun(screen, options.Seed).Play(times));
    }

    private void Play(int times)
    {
        var first = RealPlayer.Settle(screen, _folder.Path);
        first.Quit();
        _last = first.Saves.Last();
        // Besides checking, this sets _startTime, by which kills in the loop are timed.
        StartAndQuit();
        for (var (turn, kills) = (0, 0); kills < times; turn++)
        {
            var aim = Round[turn % Round.Length];
            // The turn goes on even when a kill has missed, so the next try has the next aim and
            // only real kills are counted.
            if ((aim == Aim.FirstStart ? KillNewGame() : KillAndExamine(aim)) is not { } cutOff)
                continue;
            _cutOff.AddRange(cutOff);
            Console.WriteLine($"{++kills,4} {aim,-10} saved at {_last.Seconds,7:0.00} s  {string.Join(' ', cutOff)}");
        }

        StartAndQuit();
        var files = _cutOff.CountBy(static file => file.Replace(AtomicFile.DraftEnding, ""));
        Console.WriteLine($"{times} kills, {_camps.Count} different camps loaded, nothing lost. Writes cut off: "
            + string.Join(", ", files.Select(static file => $"{file.Key} {file.Value}")));
    }

    private void StartAndQuit()
    {
        var time = Stopwatch.StartNew();
        var program = new RealProgram(screen, _folder.Path);
        program.Until(static view => view.IsInCamp);
        _startTime = time.Elapsed;
        program.Quit();
        Examine(program);
        // Earlier kills may have left drafts; after a full start and an orderly end none may
        // remain.
        _folder.DemandNoLitter();
    }

    /// <summary>Returns the files whose writing was cut off; null when the program has ended before the kill.</summary>
    private List<string>? KillAndExamine(Aim aim)
    {
        var older = _folder.Drafts.ToList();
        var program = new RealProgram(screen, _folder.Path);
        Kill(program, aim);
        // Done even if the kill has missed, since _last has to follow what this program saved.
        Examine(program);
        if (program.WaitForEnd() != KilledCode)
            return null;
        // The profile is watched for under its own name, not as a draft, so a write that was cut
        // off is known by the empty file.
        if (aim == Aim.Profile && _folder.Read(PlayerFolder.Profile).Length == 0)
            return [PlayerFolder.Profile];
        // A program killed before it loaded may have left older drafts lying, so these are taken
        // off. One that has loaded is taken to have cleared them, so a draft of the same name
        // counts as new.
        return [.. _folder.Drafts.Except(program.Loaded is null ? older : [])];
    }

    /// <summary>Some files are written only once, as the server's account.</summary>
    private List<string>? KillNewGame()
    {
        var folder = new PlayerFolder(_folder.Path + "-new");
        Directory.CreateDirectory(Path.Combine(folder.Path, "server")); // else it is watched too late
        var program = new RealProgram(screen, folder.Path);
        var record = Records[_luck.Next(Records.Length)];
        using (new Ambush(program, folder.Path, file => IsRecord(file) && file.StartsWith(record)))
        {
            PlayUntilKilled(program, () =>
            {
                program.Until(static view => view.Asked is not null);
                program.Close();
            });
        }

        // Listed before the next start, after which no draft may be left.
        var cutOff = program.WaitForEnd() == KilledCode ? folder.Drafts.ToList() : null;
        folder.DemandWholeRecords();
        var next = new RealProgram(screen, folder.Path);
        next.Until(static view => view.Asked is not null || view.Hint is not null);
        next.Quit();
        folder.DemandNoLitter();
        Directory.Delete(folder.Path, recursive: true);
        return cutOff;
    }

    private void Kill(RealProgram program, Aim aim)
    {
        var player = new RealPlayer(program, new Random(_luck.Next()));
        var (moment, moves) = (_luck.NextDouble(), _luck.Next(2));
        if (aim == Aim.Start)
        {
            Thread.Sleep(_startTime * moment);
            program.Kill();
            return;
        }

        // Armed before the camp is reached, so drafts written during the start count too. The
        // moment spares 0 to 4 of them: 0.5 gives 2, and the third kills.
        using var early = aim == Aim.Record ? new Ambush(program, _folder.Path, IsRecord, (int)(moment * 5)) : null;
        PlayUntilKilled(program, () =>
        {
            program.Until(static view => view.IsInCamp);
            // PlayLong ends with the kill, so its result is stored before the next call on the
            // dead program breaks off this play.
            if (aim == Aim.LongPlay)
                _playedSeconds = PlayLong(program, player, MostSecondsLost * (1 + moment));
            for (var i = 0; i < moves; i++)
                MoveAndSave(program, player);
            using var ambush = Arm(program, aim, moment);
            if (aim != Aim.Profile)
                MoveAndSave(program, player);
            // Reached if no kill has come yet: the program then ends in order, or is caught while
            // closing.
            program.Close();
        });
    }

    /// <summary>
    /// Moves things about without leaving, and is killed. Returns when the last of them was moved that must be saved.
    /// </summary>
    private static double PlayLong(RealProgram program, RealPlayer player, double seconds)
    {
        var moved = new List<double>();
        var begin = program.Look().Seconds;
        do
        {
            player.Shift();
            moved.Add(program.Look().Seconds);
        }
        while (moved[^1] < begin + seconds);

        program.Kill();
        // With moves at 100, 112, 125 and 138 s, those before 108 must be saved, so 100 is
        // returned. If none is that old it is 0, which demands nothing.
        return moved.LastOrDefault(moment => moment < moved[^1] - MostSecondsLost);
    }

    /// <summary>
    /// Only a PlayException after a kill is swallowed; one from a program that wasn't killed is a
    /// real failure and goes on up.
    /// </summary>
    private static void PlayUntilKilled(RealProgram program, Action play)
    {
        try
        {
            play();
        }
        catch (PlayException) when (program.IsKilled)
        {
            // That was the aim.
        }
    }

    /// <summary>
    /// The caller disposes what it gets, so no timer or ambush outlasts the play; null is for aims
    /// that need none here. The timer strikes within half a start's time: after 1 s for a start of
    /// 4 s and a moment of 0.5.
    /// </summary>
    private IDisposable? Arm(RealProgram program, Aim aim, double moment) => aim switch
    {
        Aim.Play => new Timer(_ => program.Kill(), null, _startTime * moment / 2, Timeout.InfiniteTimeSpan),
        Aim.Save => new Ambush(program, _folder.Path, static file => file == AtomicFile.DraftOf(PlayerFolder.Save)),
        Aim.Backup => new Ambush(program, _folder.Path, static file => file == AtomicFile.DraftOf(PlayerFolder.Backup)),
        Aim.Profile => new Ambush(program, _folder.Path, static file => file == PlayerFolder.Profile),
        _ => null,
    };

    private static bool IsRecord(string file) => PlayerFolder.IsDraft(file) && Records.Any(file.StartsWith);

    private static void MoveAndSave(RealProgram program, RealPlayer player)
    {
        player.Shift();
        program.Minimise();
        program.Restore();
    }

    /// <summary>A later save than the last one told of is fine: the kill came before it could be told.</summary>
    private void Examine(RealProgram program)
    {
        program.WaitForEnd();
        program.DemandNoError();
        _folder.DemandWholeRecords();
        // Killed before it loaded, a program proves nothing, so _last and what is owed stay as
        // they are for the next one.
        if (program.Loaded is not { } loaded)
            return;
        Patience.Demand(!loaded.IsNew, "A new game has begun.");
        // After a save at 412.5 s, one at 415 passes, one at 410 fails, and one at 412.5 passes
        // only if it equals _last.
        Patience.Demand(loaded.Seconds > _last.Seconds || loaded == _last, $"Saved: {_last}\nLoaded: {loaded}");
        Patience.Demand(
            loaded.Seconds >= _owedSeconds,
            $"What was done at {_owedSeconds} s was lost, loaded is {loaded.Seconds} s.");
        (_owedSeconds, _playedSeconds) = (_playedSeconds, 0);
        _camps.Add(loaded.Content);
        // If this program told of no save, what it loaded is still the last one known.
        _last = program.Saves.LastOrDefault(loaded);
    }
}
