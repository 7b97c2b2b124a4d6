/*
 * Shows the total of bought days against a row of gifts, ticks those reached and slides the row
 * along. Reached, Passed and Value are all worked out from _days, so a change of that field moves
 * everything at the next redraw. Settle puts bar, ticks and row in place at once. Advance settles
 * on the old count, takes the new one and plays the difference as one chain of steps.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using Resource;

namespace OrvoGame.UI.Home;

/// <summary>The way to the gifts for many days, three of them in view. It only shows: they come with the day.</summary>
internal sealed class DailyChargeSlider : WidgetRoot
{
    private const int InView = 3;
    private const float FillTime = 0.5f;
    private const float SlideTime = 0.5f;

    private static readonly int[] Goals = Configure.Home.DAILY_CHARGE_SUM_DAY;
    private static readonly float FirstNode = Configure.Home.DAILY_CHARGE_NODE[0];

    private readonly SceneObject[] _gifts = new SceneObject[Goals.Length];
    private readonly Slider _bar;
    private readonly float _firstX;
    private readonly float _spacing;
    /// <summary>
    /// How many gifts the row has moved on, with fractions during a slide.
    /// </summary>
    private float _shift;
    private int _days = Calendar.GetSumDay();

    public DailyChargeSlider(SceneObject root)
    {
        UITransform = root;
        _bar = GetComponent<Slider>("Slider")!;
        // There must be one reward for each goal, because _gifts is sized by Goals and later loops
        // touch every entry.
        foreach (var (tier, id) in Calendar.GetSumRewards().Index())
        {
            var gift = _gifts[tier] = FindChild($"ImageSlider/Image{tier}")!;
            gift.ShowIcon("Image", id);
            gift.SetText("Text", $"{Goals[tier]}");
            ElementDetailHelper.AddClickEvent(gift, id);
            UIHelper.AddEvent(gift, () => Analyzer.DlgDailyBundle.ClickTier(
                Calendar.GetTurn() + 1, Calendar.GetDailyChargeCurrentDay() + 1, Calendar.GetDailyChargeList(), tier));
        }
        // Measured before Settle moves the gifts, since Shift places them all from these two
        // numbers.
        _firstX = _gifts[0].Rect!.AnchoredPosition.X;
        _spacing = _gifts[1].Rect!.AnchoredPosition.X - _firstX;
        Settle();
    }

    private static DailyChargeSystem Calendar => HomeManager.DailyChargeSys;

    /// <summary>
    /// Goals must rise from first to last, because the count is also used to take that many gifts
    /// from the front.
    /// </summary>
    private int Reached => Goals.Count(goal => goal <= _days);

    /// <summary>The gifts that have left the view.</summary>
    private int Passed => Math.Min(Reached, Goals.Length - InView);

    /// <summary>The bar ends at the first gift in view, until the last three share it.</summary>
    private float Value
    {
        get
        {
            // Were the goals 2, 5, 10, 20 and 30, then 4 days would give Passed 1 and from 2, so
            // the bar stands at two thirds of FirstNode. With 6 days Passed is 2, its limit, and
            // the bar runs from 5 to 30: 1 / 25 = 0.04.
            var from = Passed == 0 ? 0 : Goals[Passed - 1];
            return Passed == Goals.Length - InView
                ? (float)(_days - from) / (Goals[^1] - from)
                : FirstNode * (_days - from) / (Goals[Passed] - from);
        }
    }

    /// <summary>Moves on to the days that are bought now.</summary>
    public void Advance()
    {
        // Ends an animation still running by jumping to its final state, so the next one starts
        // from the right place.
        Settle();
        var (reached, passed) = (Reached, Passed);
        _days = Calendar.GetSumDay();
        this.SetText("SumImage/Text", $"{_days}");
        // When a gift is about to leave, the bar first fills up to it. After a pause of a second
        // it drops to its value for the new range while the row slides.
        var steps = Tween.On(UITransform)
            .Value(() => _bar.Value, value => _bar.Value = value, Passed > passed ? FirstNode : Value, FillTime);
        if (Reached > reached)
            steps.Call(Celebrate);
        if (Passed > passed)
            steps.Wait(1).Call(() => _bar.Value = Value).Value(() => _shift, Shift, Passed, SlideTime);
    }

    private void Settle()
    {
        Tween.StopAll(UITransform);
        this.SetText("SumImage/Text", $"{_days}");
        _bar.Value = Value;
        Shift(Passed);
        TickReached();
    }

    private void Celebrate()
    {
        TickReached();
        // Runs only after Reached has grown, so it is at least 1 here. If several goals are passed
        // at once, only the last gets the effect.
        SfxManager.PlayParticleSfx(_gifts[Reached - 1], ResDefine.SfxHome.EffActive);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
    }

    private void TickReached()
    {
        foreach (var gift in _gifts.Take(Reached))
        {
            UIHelper.SetActive(gift, "Image/CannotTouch", true);
            UIHelper.SetActive(gift, "Image/Check", true);
        }
    }

    private void Shift(float places)
    {
        _shift = places;
        // With a first X of 50, a spacing of 100 and places 1, gift 0 goes to -50 and gift 1 to
        // 50.
        foreach (var (tier, gift) in _gifts.Index())
            gift.Rect!.AnchoredPosition = gift.Rect.AnchoredPosition with { X = _firstX + (tier - places) * _spacing };
    }
}
