/*
 * Builds one day's cell in the calendar grid and shows it in one of four looks. A tap only passes
 * the day to the select callback. DailyChargeUI then stores it as SelectedDay and refreshes every
 * cell, which is how the old choice loses its mark.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using Resource;

namespace OrvoGame.UI.Home;

/// <summary>A day in the calendar's window.</summary>
internal sealed class DailyChargeItem : WidgetRoot
{
    /// <summary>
    /// Refresh turns off the looks it finds here, so a look that it can pick must also be listed.
    /// </summary>
    private static readonly string[] Looks = ["HaveBuy", "ShouldBuy", "HaventBuy", "CannotBuy"];

    private readonly int _day;
    private readonly LoopEffect _sparkles;

    public DailyChargeItem(SceneObject grid, int day, Action<int> select)
    {
        _day = day;
        UITransform = grid.AddCell(ResDefine.UiHomeDailycharge.DailyChargeItemUI, $"MonthPurchaseItem{day}");
        _sparkles = new LoopEffect(UITransform, ResDefine.SfxHome.EffDailychargeSelected);
        AddEvent(() =>
        {
            if (!Calendar.IsInReach(day))
                return;
            AudioManager.PlaySound(Configure.Audio.TabSwitchUri);
            MiscHelper.PlayButtonClickActor(UITransform);
            select(day);
        });
        UITransform.Add<MouseLight>().Answers = () => Calendar.IsInReach(day);
    }

    private static DailyChargeSystem Calendar => HomeManager.DailyChargeSys;

    public void Refresh()
    {
        // The order decides: a bought day shows "HaveBuy" even when it is today, and today shows
        // "ShouldBuy" before reach is asked about.
        var shown = Calendar.IsDailyChargePurchase(_day) ? "HaveBuy"
            : _day == Calendar.GetDailyChargeCurrentDay() ? "ShouldBuy"
            : Calendar.IsInReach(_day) ? "HaventBuy"
            : "CannotBuy";
        foreach (var look in Looks)
            SetActive(look, look == shown);
        // Each look has its own Day text, so only the visible one is written. Day 0 reads "1".
        this.SetText(shown + "/Day", $"{_day + 1}");

        var isChosen = _day == Calendar.SelectedDay;
        SetActive("Chosen", isChosen);
        _sparkles.Show(isChosen);
    }
}
