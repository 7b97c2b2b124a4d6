/*
 * Drives the bar for points collected on the island. The constructor draws the present state, and
 * OnCollect, called for each collect event, hands the points to ActivityDataHandler and then
 * redraws from the updated Info. Show writes the percentage and the next gift, while the slider
 * itself moves separately, at once on opening and by a tween later.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>Takes the points that are tapped on the island, and shows how far it is to the next gift.</summary>
internal sealed class ActivityCollectBar
{
    private const float FillTime = 0.3f;

    private readonly ActivitySystem _activities = PlayerManager.ActivitySys;
    private readonly SceneObject _bar;
    private readonly Slider _slider;
    /// <summary>
    /// Flat pairs of id and count, so the gift of tier t has its id at 2 * t.
    /// </summary>
    private readonly int[] _rewards;

    public ActivityCollectBar(SceneObject bar, ActivityData data)
    {
        _bar = bar;
        _slider = bar.Find("Slider")!.Get<Slider>()!;
        _rewards = _activities.GetActivityCfg(data.ID)!.CollectRewardList!;
        bar.AddButton(() =>
        {
            UIQueueHelper.Enqueue<ActivityRewardUI>(data, false);
            Report(Analyzer.ScrEvent.ClickCollection);
        });
        _slider.Value = Part;
        Show();
        Report(Analyzer.EventActCollect.StatusCollection);
    }

    /// <summary>
    /// The cast comes before the division, or whole numbers would cut the share to 0: 30 of 120
    /// gives 0.25.
    /// </summary>
    private float Part => (float)_activities.Info.CollectProgress / _activities.Island.GetCollectTarget();

    public void OnCollect(ActivityCollectEvent collected)
    {
        // Has to come first, as the lines below read the progress and tier that it leaves behind.
        var won = ActivityDataHandler.Collect(collected.PointValue);
        if (won.Length > 0)
        {
            // The dialog wants ids and counts as two parallel arrays, so the gifts are split in
            // the same order.
            UIQueueHelper.Enqueue<ActivityRewardDialog>(
                Array.ConvertAll(won, static gift => gift.ID), Array.ConvertAll(won, static gift => gift.Count));
            Analyzer.EventActCollect.CollectCollection(_activities.Info.CollectTierIndex);
        }

        Show();
        // Points can come faster than the bar fills; without this stop, two tweens would pull the
        // slider at once.
        Tween.StopAll(_slider.Object);
        Tween.On(_slider.Object).Value(() => _slider.Value, value => _slider.Value = value, Part, FillTime);
        MiscHelper.PlayButtonClickActor(_bar.Find("Lantern")!);
        SfxManager.PlayParticleSfx(_bar.Find("Lantern"), ResDefine.SfxHome.EffActive);
        SfxManager.PlayParticleSfx(_slider.Object, ResDefine.SfxHome.EffActive2);
        AudioManager.PlaySound(Configure.Audio.ResIncLargeUri[(int)CurrencyType.Gem]);
        Report(Analyzer.EventActCollect.ProgressCollection);
    }

    private void Show()
    {
        // Five gifts make ten numbers: tier 4 gives 8, not full, and shows the id at 8; tier 5
        // gives 10, which is full. Then ^2 picks the last gift's id, since ^1 is its count.
        var isFull = 2 * _activities.Info.CollectTierIndex >= _rewards.Length;
        _bar.SetText("Slider/ProgressText", isFull ? "100%" : $"{100 * Part:0.00}%");
        _bar.ShowIcon("Gift/Icon", _rewards[isFull ? ^2 : 2 * _activities.Info.CollectTierIndex]);
        UIHelper.SetActive(_bar, "Gift/Tick", isFull);
    }

    private void Report(Action<int, int, int> report) => report(
        _activities.Info.CollectTierIndex, _activities.Info.CollectProgress, _activities.Island.GetCollectTarget());
}
