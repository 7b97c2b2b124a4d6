using OrvoGame.Guide;
using OrvoGame.Level;
using OrvoGame.Player;
using Tolvan.Play.Habits;
using Tolvan.Play.Rough;
using Tolvan.Play.Straying;

namespace Tolvan.Play;

/// <summary>
/// A new player who wants to learn it all, but at most moments of the tutorial does something else first. Every other
/// one has a single distraction, so that causes are plain.
/// </summary>
public sealed class DistractedPupil
{
    /// <summary>Turns at the longest from a new moment to the distraction.</summary>
    private const int LongestDelay = 4;

    /// <summary>Turns without such a moment from one distraction to the next.</summary>
    private const int Steadiness = 40;

    /// <summary>Then it has settled down.</summary>
    private const int MostDistractions = 120;

    private const int LevelsToWin = 5;
    private const float Minutes = 120;
    private const int TrailLength = 12;

    /// <summary>
    /// From the first petal to the shop, with all that lies on the way. Who has woken the plot unasked needn't learn it.
    /// </summary>
    private static readonly Lesson[] Lessons =
    [
        .. Enumerable.Range(1, (int)Lesson.Missions).Select(static group => (Lesson)group)
            .Where(static lesson => lesson != Lesson.WakePlot),
        Lesson.DailyChest, Lesson.LevelChest, Lesson.DailyTasks, Lesson.Almanac, Lesson.Book, Lesson.SecondArea,
    ];

    private readonly TestPlayer _player;
    private readonly Dice _dice;
    private readonly Distraction[] _distractions;
    private readonly Pupil _pupil;
    private readonly HashSet<(int Step, bool IsRunning, Type? Window, int? Level)> _moments = [];
    private readonly Queue<string> _trail = [];
    private int _delay = -1;
    private int _distractionsLeft = MostDistractions;

    /// <param name="player">A beginner, online.</param>
    /// <param name="seed">Each has its own mind.</param>
    public DistractedPupil(TestPlayer player, int seed)
    {
        (_player, _dice) = (player, new Dice(seed));
        var all = Distraction.All(new StrayHand(player, _dice));
        _distractions = seed % 2 == 0 ? all : [all[seed / 2 % all.Length]];
        var (habits, curiosity) = (new HabitPlayer(player, seed), new Curiosity(player));
        _pupil = new Pupil(player, seed)
        {
            LevelsToWin = 3,
            BeforeTurn = Stray,
            CampHabits = () => HasEnded(Lesson.Orb) && (curiosity.Follow() || habits.TakeTurn()),
        };
    }

    /// <summary>What it does in place of its lessons.</summary>
    public string Bent => _distractions is [var only] ? only.Name : "does anything";

    private static IEnumerable<Lesson> Missing => Lessons.Where(static lesson => !HasEnded(lesson))
        .Concat(HasEnded(Lesson.Shop) || HasEnded(Lesson.BuyCoinStore) ? [] : [Lesson.Shop]);

    /// <summary>Fails where the tutorial stands still.</summary>
    public void Learn()
    {
        try
        {
            _pupil.PlayUntil(static () => HasEnded(Lesson.Orb), Minutes);
            _pupil.LevelsToWin = LevelsToWin;
            _pupil.PlayUntil(static () => !Missing.Any(), Minutes);
        }
        catch (PlayException fault)
        {
            throw new PlayException(
                $"Not learnt: {string.Join(' ', Missing)}; before it: {string.Join(", ", _trail)}. {fault.Message}");
        }
    }

    /// <summary>Also when it was interrupted and has nowhere to go on.</summary>
    private static bool HasEnded(Lesson lesson) => GuideManager.IsGuideGroupFinished(lesson);

    private void Stray()
    {
        if (_distractionsLeft == 0)
            return;
        var guide = PlayerManager.GetGuideData();
        var level = LevelManager.LevelController?.LevelIndex;
        if (_moments.Add((guide.CurrentGuideID, guide.IsGuiding, Sight.Window?.GetType(), level)))
            _delay = _dice.Next(LongestDelay);
        else if (_delay-- == 0 || _dice.OneIn(Steadiness))
            Stray(_distractions[_dice.Next(_distractions.Length)], guide.CurrentGuideID);
    }

    private void Stray(Distraction distraction, int step)
    {
        _distractionsLeft--;
        _trail.Enqueue($"{_player.PlayedSeconds:0} s, {step}: {distraction.Name}");
        if (_trail.Count > TrailLength)
            _trail.Dequeue();
        distraction.Do();

        // Who has clicked about may have quit, which takes a moment.
        _player.Wait(0.6f);
        while (Host.HasQuit)
            _player.Start();

        // Who has chosen to merge no fewer than five eggs waits for them, and has nobody to blame.
        PlayerManager.SettingSys.SetMergeFive(false);
    }
}
