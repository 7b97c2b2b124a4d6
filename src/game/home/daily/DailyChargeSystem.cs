using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Player;
using OrvoGame.Player.IAP;

namespace OrvoGame.Home.Daily;

/// <summary>The calendar of daily bundles: 28 days to a turn, counted from the first day of play.</summary>
public sealed class DailyChargeSystem
{
    private const int Days = Configure.Home.DAILY_CHARGE_CYCLE_DAYS;

    private readonly DailyChargeInfo _info = HomeManager.GetDailyChargeInfo();
    private bool _isRedDotShow;

    /// <summary>The day picked in the window.</summary>
    public int SelectedDay { get; set; }

    /// <summary>False once the clock is set back into an earlier turn, until its next day.</summary>
    private bool IsValid => _info.CurrentDay / Days >= _info.Turn;

    public void TickSec()
    {
        var day = PlayerManager.GetVersionInfo().GetGameDay();
        if (day != _info.CurrentDay)
            RefreshNewDay(day);
    }

    public int GetDailyChargeCurrentDay() => Math.Max(_info.CurrentDay, 0) % Days;

    /// <summary>A day that can never be bought counts as bought.</summary>
    public bool IsDailyChargePurchase(int day) => day is < 0 or >= Days || !IsValid || (_info.State >> day & 1) != 0;

    /// <summary>Today and the two days before can be picked.</summary>
    public bool IsInReach(int day) => GetDailyChargeCurrentDay() - day is >= 0 and <= 2;

    /// <summary>The days bought in this turn.</summary>
    public int GetSumDay() => int.PopCount(_info.State);

    public int GetTurn() => _info.Turn;

    public bool IsSumRewardGet(int level) => (_info.SumState >> level & 1) != 0;

    /// <summary>The gifts for many days in this turn, one for each level.</summary>
    public int[] GetSumRewards() =>
        ConfigManager.DailyTier[Math.Min(_info.Turn + 1, ConfigManager.DailyTier.LineCount)]!.Reward!;

    public bool IsRedDotShow() => _isRedDotShow;

    public void SetRedDotShow(bool isShow) => _isRedDotShow = isShow;

    /// <summary>A 1 for each day that is bought, else a 0.</summary>
    public string GetDailyChargeList() =>
        string.Concat(Enumerable.Range(0, Days).Select(day => IsDailyChargePurchase(day) ? '1' : '0'));

    /// <summary>True when it was the calendar's.</summary>
    public bool OnIAPPurchase(IAPDeliveryEvent evt)
    {
        if (evt.ChargeID != Configure.IAP.DAILY_CHARGE_ID)
            return false;
        TickSec();
        DailyChargeDataHandler.DetachReward(_info.OrderedDay >= 0 ? _info.OrderedDay : _info.CurrentDay);
        return true;
    }

    private void RefreshNewDay(int day)
    {
        _isRedDotShow = true;
        var (turn, earlier) = (day / Days, PlayerManager.GetEarlierTerms());
        var wasClockAhead = day > 0 && (_info.Turn > turn + 1 || (_info.Turn > turn && day > _info.CurrentDay));
        _info.CurrentDay = day;
        if (_info.Turn < turn || wasClockAhead || earlier.Has("turn", turn))
        {
            if (!earlier.Change("turn", _info.Turn, turn, _info.Encode, _info.DecodeTurn))
                (_info.State, _info.SumState) = (0, 0);
            _info.Turn = turn;
            EventManager.SendGuarded<DailyChargeTurnChangedEvent>();
        }
        EventManager.SendGuarded(new DailyChargeStateChangedEvent(day % Days));
    }
}
