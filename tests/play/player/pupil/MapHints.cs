/*
 * Turns the hints shown over the camp into gestures of the finger. Follow tries hand, drag hint,
 * banner and tap hint in that order and stops at the first that leads to an action, so a later one
 * gets its chance only when those before it return false. IsDue keeps the time at which a hint was
 * last taken up, in a table shared by hands, banners and tap hints.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>Does in the camp what hands, arrows, tap hints and the banner ask for.</summary>
internal sealed class MapHints(TestPlayer player, int attempt)
{
    private const float CameraFlight = 0.7f;
    private const int TapOnceText = 1701;

    /// <summary>Seconds before the same hint is followed again.</summary>
    private const float Rest = 8;

    private readonly Finger _finger = new(player);
    private readonly Whim _whim = new(attempt);
    private readonly Dictionary<BaseUI, double> _followed = [];

    public bool Follow() => FollowHand() || FollowDragHint() || FollowBanner() || FollowTapHint();

    /// <summary>Where an arrow stands already, the jump shows no second one.</summary>
    private static ElementMainEntity? FindPointedThing()
    {
        var arrow = Sight.Shown<ToastArrowUI>() ?? (SceneUI?)Sight.Shown<GuideElementTipUI>();
        return Stage.Things.Find(thing => thing.GetTransform() == arrow?.UITransform.Parent);
    }

    private bool FollowHand()
    {
        if (Sight.Shown<GuideHandSceneUI>() is not { } hand || Sight.HandedThing is not { } thing)
            return false;
        // Only the double tap is held back by the rest; a hand that asks for anything else is
        // obeyed at each call.
        return hand.Motion == HandMotionType.DoubleClickElement
            ? IsDue(hand) && _finger.DoubleTap(thing)
            : _finger.Tap(thing);
    }

    /// <summary>
    /// A hint is dropped once its thing no longer lies where the drag should begin.
    /// </summary>
    private bool FollowDragHint() => Sight.FindDragHint() is var (thing, hint)
        && hint.From == thing.Location.Position && _finger.Drag(thing, hint.To);

    /// <summary>When what it points at is of no use yet, dew wakes more land.</summary>
    private bool FollowBanner()
    {
        if (Sight.Shown<GuideHeadUpUI>() is not { IsFinish: false } banner || Sight.HasHand)
            return false;
        if (IsDue(banner) && _finger.TapButton(banner.FindChild("Target")!))
            player.Wait(CameraFlight);
        // Checked after the banner's button, since that tap and the wait may have changed what is
        // shown. The tap alone doesn't count as following: without a further action the result is
        // false.
        if (Sight.IsDisturbed || !WorldHelper.IsCampWorld())
            return false;
        var turn = Turn.Unasked(_finger, _whim);
        return (FindPointedThing() is { IsUnlocked: true } thing && Use(turn, thing))
            || (Healing.HasWork(turn.Map) && Sight.Bar("NavLevel") is null
                && (Healing.UseDew(turn) || Working.CallWorker(turn)));
    }

    private bool FollowTapHint()
    {
        if (UIManager.FindAllUI<GuideTapUI>().Find(IsDue) is not { UITransform.Parent: { } thing } hint)
            return false;
        var isOnce = hint.GetComponent<Label>("Tip/Text")!.Text == Lang.Get(TapOnceText);
        return isOnce ? _finger.Tap(thing) : _finger.DoubleTap(thing);
    }

    /// <summary>
    /// What can produce is tapped; the rest is merged by at least three or, failing that, left to a
    /// worker if it can be collected.
    /// </summary>
    private bool Use(Turn turn, ElementMainEntity thing) => Healing.IsDew(thing.ElementID)
        ? Healing.UseDew(turn)
        : thing.Fission?.GetClick()?.CanProduce() == true
            ? Tapping.Use(turn, thing)
            : Merge(turn, thing) || (thing.IsState(ElementState.Collect) && Working.CallWorker(turn));

    private static bool Merge(Turn turn, ElementMainEntity thing) =>
        Recipes.Next(thing.ElementID) != 0 && Merging.Merge(turn, thing.ElementID, 3);

    /// <summary>
    /// Asking also stamps the hint, even if the gesture then fails, so ask only when about to act.
    /// Taken up at 100 s, it is refused until 108 s.
    /// </summary>
    private bool IsDue(BaseUI hint)
    {
        if (hint.IsClosed || (_followed.TryGetValue(hint, out var last) && player.PlayedSeconds - last < Rest))
            return false;
        _followed[hint] = player.PlayedSeconds;
        return true;
    }
}
