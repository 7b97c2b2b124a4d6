/*
 * Runs the daily bundle dialog and ties the day cells, the contents panel and the slider to
 * DailyChargeSystem. Select is the hub: it stores the picked day there and redraws cells, contents
 * and buttons from it. A state change goes back to the current day and advances the slider, and a
 * new turn closes the dialog. Days count from 0 in here, but from 1 in the config, the purchase
 * and the reports.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using OrvoGame.UI.Level;
using Resource;

namespace OrvoGame.UI.Home;

/// <summary>The calendar of daily bundles. It may be given the index of the level that it was opened for.</summary>
public sealed class DailyChargeUI() : DialogUI(UIDepthMode.Top, 1)
{
    private readonly List<DailyChargeItem> _days = [];
    private DailyChargeContents _contents = null!;
    private DailyChargeSlider _slider = null!;
    /// <summary>
    /// Read once on opening. The price button buys this day, whichever cell is picked.
    /// </summary>
    private int _today;
    private int _levelIndex;
    private bool _hasChanged;

    private static DailyChargeSystem Calendar => HomeManager.DailyChargeSys;

    public override void OnBack()
    {
        base.OnBack();
        // Someone who comes from a level and leaves with the calendar unchanged is led on to
        // GetUserPowerUI, with the level counted from 1.
        if (WorldHelper.IsNotWorld() && !_hasChanged)
            UIQueueHelper.Enqueue<GetUserPowerUI>($"{_levelIndex + 1}");
        Analyzer.DlgDailyBundle.ClickClose(Calendar.GetTurn() + 1, _today + 1, Calendar.GetDailyChargeList());
    }

    protected override void OnOpen(object?[] paramsList)
    {
        // Stays ahead of the reads below, which would otherwise miss a change of day or turn that
        // it makes.
        Calendar.TickSec();
        // -1 means that no level was given, which also keeps the source below from being "auto".
        _levelIndex = paramsList is [int levelIndex, ..] ? levelIndex : -1;
        _today = Calendar.GetDailyChargeCurrentDay();
        _contents = new DailyChargeContents(FindChild("Dialog/Content")!);
        _slider = new DailyChargeSlider(FindChild("Dialog/SumCharge")!);
        var grid = FindChild("Dialog/TopBgImage/ScrollView/Viewport/Content")!;
        for (var day = 0; day < Configure.Home.DAILY_CHARGE_CYCLE_DAYS; day++)
            _days.Add(new DailyChargeItem(grid, day, Select));
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton(
            "Dialog/PriceButton", () => DailyChargeDataHandler.Buy(_today + 1, Calendar.GetDailyChargeList()));

        // The red dot must be read before SetRedDotShow clears it, or "red" could not be reported.
        var from = _levelIndex >= 0 ? "auto" : Calendar.IsRedDotShow() ? "red" : "click";
        Analyzer.DlgDailyBundle.ShowFrom(Calendar.GetTurn() + 1, _today + 1, from);
        Calendar.SetRedDotShow(false);
        EventManager.SendGuarded<DailyChargeUIOpen>();
        Analyzer.DlgDailyBundle.Show(Calendar.GetTurn() + 1, _today + 1, Calendar.GetDailyChargeList());
        Select(_today);
        ShowPrices();
        // Fills in the countdown now, without waiting for the first tick.
        OnTick(0);
        Listen<DailyChargeStateChangedEvent>(OnStateChanged);
        Listen<DailyChargeTurnChangedEvent>(OnTurnChanged);
        Listen<DailyChargeFlyEnergyEvent>(OnFlyEnergy);
        // Prices are written again when the store finishes its start, in case that comes after the
        // dialog opens.
        Listen<IAPInitFinishEvent>(ShowPrices);
    }

    /// <summary>
    /// Counts to midnight by the host's clock, and never shows less than a minute: 21600 seconds at
    /// 18:00, but 60 at 23:59:30.
    /// </summary>
    protected override void OnTick(float deltaTime) =>
        this.SetCountdown(
            "Dialog/Content/TimeHint/NextTime",
            Math.Max(60, (int)(TimeSpan.FromDays(1) - Host.Clock.Now.TimeOfDay).TotalSeconds));

    private void ShowPrices()
    {
        var store = PlayerManager.IAPSys;
        this.SetText("Dialog/PriceButton/Text", store.GetProductLocalPrice(Configure.IAP.DAILY_CHARGE_ID));
        this.SetText("Dialog/PButton/Text", store.GetProductLocalPrice(Configure.IAP.DAILY_CHARGE_PRIMARY_ID));
    }

    private void Select(int day)
    {
        // Must come before the cells refresh, because each compares its own day with SelectedDay.
        Calendar.SelectedDay = day;
        var isBought = Calendar.IsDailyChargePurchase(day);
        _days.ForEach(static item => item.Refresh());
        _contents.Show(ConfigManager.DailyCharge[day + 1]!, isBought);
        SetActive("Dialog/PriceButton", !isBought);
        SetActive("Dialog/PButton", !isBought);
        SetActive("Dialog/IsPurchased", isBought);
    }

    private void OnStateChanged()
    {
        _hasChanged = true;
        Select(Calendar.GetDailyChargeCurrentDay());
        _slider.Advance();
    }

    private void OnTurnChanged() => UIQueueHelper.Close(this);

    private void OnFlyEnergy()
    {
        // With no navigation bar open, or no counter in it, there is nowhere to fly to and the
        // effect is left out.
        if (UIManager.FindUI<NavigationUI>()?.FindChild("NavLevel/UserPower") is { } counter)
            MiscHelper.PlayFlyItems(
                UITransform, ResDefine.UiHomeDailycharge.DailyChargeEnergyItem,
                FindChild("Dialog/Content/Energy/Image")!.Position.AsVector2(), counter.Position.AsVector2(), 1, 7,
                null);
    }
}
