using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Activity;
using OrvoGame.UI.Home.Mail;
using OrvoGame.UI.Level;
using Tolvan.Content.Maps;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>The errands' hands. They meet lessons and unasked dialogs as a <see cref="Pupil"/> does.</summary>
internal sealed class Visit(TestPlayer player, Deeds done, int seed)
{
    private const float Glance = 0.25f;
    private const float Reading = 0.6f;
    private const float Patience = 3;
    private const float LongestWay = 180;

    private readonly Pointers _pointers = new(player);
    private readonly Windows _windows = new(player);
    private readonly Random _random = new(seed);

    public TestPlayer Player => player;

    public Deeds Done => done;

    /// <summary>From 1.</summary>
    public int Number { get; private set; }

    /// <summary>The server's news take a moment.</summary>
    public void Begin()
    {
        Number++;
        player.Wait(Patience);
        GoHome();
    }

    /// <summary>From wherever it is, to a camp with nothing in front of it.</summary>
    public void GoHome() => Settle(WorldHelper.IsCampWorld, static () => WorldHelper.IsActivityWorld()
        ? Widgets.Find("ActivityMainUI/Back")
        : Sight.Bar("NavCamp") ?? Sight.Bar("NavBack"));

    public void Settle() => Settle(static () => true);

    /// <summary>Answers all that comes up, until it is there and a moment has passed in peace.</summary>
    /// <param name="wayOn">The button that leads there.</param>
    public void Settle(Func<bool> isThere, Func<SceneObject?>? wayOn = null)
    {
        var end = player.PlayedSeconds + LongestWay;
        for (var calm = 0f; calm < Reading; player.Wait(Glance))
        {
            if (player.PlayedSeconds > end)
                throw new PlayException($"The way leads nowhere.\n{Sight.Describe()}");
            calm = Sight.IsDisturbed || !isThere() ? 0 : calm + Glance;
            if (Sight.IsDisturbed)
                Answer();
            else if (!isThere())
                _pointers.Tap(wayOn?.Invoke());
        }
    }

    public void Tap(string widget)
    {
        FollowLesson();
        var place = new Vector2(float.NaN);
        if (!WaitFor(() => Widgets.FindFree(widget) is { } now && Vector2.Distance(place, place = now) < 1))
            throw new Interruption($"{widget} isn't free to tap; in front: {Sight.Window?.Name ?? "no window"}");
        player.Tap(place);
        FollowLesson();
    }

    /// <summary>News may open a window over the map on the way.</summary>
    public void LookAt(Vector2Int tile)
    {
        try
        {
            player.LookAt(tile);
        }
        catch (PlayException covered) when (Sight.IsDisturbed)
        {
            throw new Interruption(covered.Message);
        }
    }

    /// <param name="list">One that isn't in the middle of the screen.</param>
    public void ScrollTo(string widget, string? list = null) => player.ScrollTo(widget, HasList, list);

    /// <summary>Returns where a click enters it.</summary>
    public string ScrollToIsle(int index) => player.ScrollToIsle(index, HasList);

    public bool WaitFor(Func<bool> condition)
    {
        for (var end = player.PlayedSeconds + Patience; !condition(); player.Step())
            if (player.PlayedSeconds > end)
                return false;
        return true;
    }

    /// <summary>Plays the loaded world by habit, until that is over or leads nowhere.</summary>
    /// <param name="solution">The idea that habits have missed.</param>
    public void Play(int[] aims, float seconds, Func<bool> isOver, Solution? solution = null)
    {
        const int GivingUp = 3;
        var habits = new HabitPlayer(player, _random.Next(), solution: solution) { Aims = aims };
        var end = player.PlayedSeconds + seconds;
        do
        {
            habits.PlayUntil(() => IsAtAnEnd() || Sight.IsDisturbed);
            if (IsAtAnEnd())
                return;
            Settle();
        }
        while (!isOver());

        bool IsAtAnEnd() => isOver() || habits.Obstacle is not null || habits.Frustration > GivingUp
            || player.PlayedSeconds > end;
    }

    public void RestartLevel() => _windows.RestartLevel();

    private static Deed? GiftIn(BaseUI? window) => window switch
    {
        ActivityRankRewardViewUI => Deed.RankReward,
        MessageBoxUI when WorldHelper.IsNotWorld() => Deed.SweepGift,
        _ => null,
    };

    /// <summary>A window, which a lesson may close and an unasked dialog may cover, or the level map.</summary>
    private bool HasList()
    {
        FollowLesson();
        return Sight.Window is MailUI or not (null or DialogUI) || WorldHelper.IsNotWorld();
    }

    private void FollowLesson()
    {
        player.Wait(Glance);
        for (var end = player.PlayedSeconds + LongestWay; Sight.IsBlocked || Sight.IsLed; player.Wait(Reading))
        {
            if (player.PlayedSeconds > end)
                throw new PlayException($"The lesson doesn't end.\n{Sight.Describe()}");
            Answer();
        }
    }

    private void Answer()
    {
        if (Sight.IsBlocked)
            return;
        if (Sight.IsLed)
            _pointers.Follow();
        else if (Sight.Window is ExitChallengeLevelUI or ExitCommonLevelUI)
            _pointers.Tap(Widgets.Find("Dialog/QuitButton") ?? Widgets.Find("Dialog/ButtonPanel/Button0"));
        else if (Sight.Window is var window && _windows.Answer(startsLevels: false) && GiftIn(window) is { } gift)
            done.Add(gift);
    }
}
