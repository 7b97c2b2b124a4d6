/*
 * Runs the piggy bank on the saved PiggyBankInfo. The feeder calls AddScore until the last stage
 * is reached, which starts a countdown that TickSec runs down. When it ends, or when the bank is
 * bought, UpGradeLevel empties it and moves on to the next one. A purchase starts in
 * PiggyBankDataHandler, which records level and score first. The delivery event later pays out
 * that recorded score.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.PiggyBank;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.UI;
using OrvoGame.UI.Home.PiggyBank;

namespace OrvoGame.Player;

/// <summary>Fills with gems during play and is bought for what it holds. A full one waits only a while.</summary>
public sealed class PiggyBankSystem : IDisposable
{
    private readonly PiggyBankInfo _info = HomeManager.GetPiggyBankInfo();
    private readonly Subscriptions _events = new();
    private readonly PiggyBankFeeder _feeder;

    public PiggyBankSystem()
    {
        _feeder = new PiggyBankFeeder(this);
        _events.On<IAPDeliveryEvent>(OnIAPPurchase);
    }

    public static bool IsContainChargeID(int chargeId) =>
        ConfigManager.PiggyBank.GetLineList().Values.Any(bank => bank.ChargeID == chargeId);

    public void Dispose()
    {
        _feeder.Dispose();
        _events.Dispose();
    }

    public int GetScore() => _info.Score;

    public int GetCountDown() => _info.CountDown;

    public int GetBankID() => _info.GetBank().ID;

    public int GetChargeID() => _info.GetBank().ChargeID;

    /// <summary>As the store writes it.</summary>
    public string GetLocalPrice() => PlayerManager.IAPSys.GetProductLocalPrice(GetChargeID());

    /// <summary>Where each stage begins.</summary>
    public int[] GetStageScores() => _info.GetBank().Scores!;

    public int GetMaxScore() => _info.GetMaxScore();

    /// <summary>
    /// Counts the thresholds reached: with 100, 300 and 600, a score of 350 is stage 2, and one of
    /// 50 is stage 0, which can't be bought yet.
    /// </summary>
    public int GetCurrentStage() => GetStageScores().Count(score => score <= _info.Score);

    public int GetMaxStage() => GetStageScores().Length;

    public bool IsScoreMaxed() => _info.Score >= GetMaxScore();

    public float GetProgress() => (float)_info.Score / GetMaxScore();

    public bool IsCanBuy() => GetCurrentStage() > 0;

    public AssetUri GetIcon() => ByFill(
        Configure.PiggyBank.EmptyIcon, Configure.PiggyBank.LittleIcon, Configure.PiggyBank.MoreIcon,
        Configure.PiggyBank.FullIcon);

    public AssetUri GetBigIcon() => ByFill(
        Configure.PiggyBank.EmptyIconBig, Configure.PiggyBank.LittleIconBig, Configure.PiggyBank.MoreIconBig,
        Configure.PiggyBank.FullIconBig);

    /// <summary>None until it can be bought.</summary>
    public AssetUri? GetPiggySfx() => IsCanBuy() ? Configure.Effect.Home.PiggyBoxSfx[IsScoreMaxed() ? 1 : 0] : null;

    public void TickSec(int sec)
    {
        if (!IsScoreMaxed())
            return;
        // Stops at 0, however many seconds have passed at once. UpGradeLevel then empties the
        // bank, so the next tick returns early.
        _info.CountDown = Math.Max(_info.CountDown - sec, 0);
        if (_info.CountDown == 0)
            UpGradeLevel();
        EventManager.SendGuarded<PiggyBankTimeChangeEvent>();
    }

    public void AddScore(int delta)
    {
        if (IsScoreMaxed())
            return;
        // Taken before the score changes, to tell below whether a threshold was crossed.
        var stage = GetCurrentStage();
        _info.Score = Math.Clamp(_info.Score + delta, 0, GetMaxScore());
        // A full bank returns at the top, so the countdown starts once per filling and later gains
        // can't extend it.
        if (IsScoreMaxed())
            _info.CountDown = ConfigManager.CoreData.piggyBankAvailableTime;
        EventManager.SendGuarded<PiggyBankScoreChangeEvent>();
        // With a threshold at 300, going from 280 to 320 opens the dialog, while going from 320 to
        // 340 doesn't. The score counts even when the button is hidden; only the dialog depends on
        // it.
        if (stage != GetCurrentStage() && HomeManager.IsPiggyBankShow())
            ShowDialog();
    }

    public void UpGradeLevel()
    {
        (_info.Score, _info.CountDown) = (0, 0);
        // Stays on the last bank once that is reached; only score and countdown start again.
        _info.Level = Math.Min(_info.Level + 1, ConfigManager.PiggyBank.LineCount - 1);
        EventManager.SendGuarded<PiggyBankScoreChangeEvent>();
    }

    /// <summary>
    /// Must run before the store is asked, since the delivery pays PurchasingScore and not the
    /// score of that moment.
    /// </summary>
    public void RecordPurchasingInfo() => (_info.PurchasingLevel, _info.PurchasingScore) = (_info.Level, _info.Score);

    public void ShowDialog()
    {
        // Opens by itself, so it keeps out of forced lessons and other worlds, and doesn't queue a
        // dialog that is already open.
        if (GuideManager.IsForceGuiding() || !WorldHelper.IsCampWorld() || UIManager.IsOpened<PiggyBankUI>())
            return;
        Analyzer.DlgPiggyBank.ShowFrom(GetBankID(), "auto");
        UIQueueHelper.Enqueue<PiggyBankUI>();
    }

    /// <summary>
    /// Checked from full downwards, as a full bank can also be bought. With a first threshold of
    /// 100, a score of 40 gives the little icon and 100 the next one.
    /// </summary>
    private AssetUri ByFill(AssetUri empty, AssetUri little, AssetUri more, AssetUri full) =>
        IsScoreMaxed() ? full : IsCanBuy() ? more : _info.Score > 0 ? little : empty;

    /// <summary>
    /// Other products are left to their own handlers. The bank is emptied only if it is still the
    /// one bought: if 600 was recorded on the last bank and it has since restarted and holds 50,
    /// those 50 stay.
    /// </summary>
    private void OnIAPPurchase(IAPDeliveryEvent evt)
    {
        if (!IsContainChargeID(evt.ChargeID))
            return;
        PiggyBankDataHandler.DispatchReward();
        // Marked after the gems are added, so that an exception while adding them leaves the
        // delivery unmarked.
        evt.MarkDelivered();

        // The last bank repeats: that it has run out meanwhile shows only in its score.
        if (_info.PurchasingLevel == _info.Level && _info.PurchasingScore <= _info.Score)
            UpGradeLevel();
        var middle = Host.Camera!.ScreenToWorld(new Vector3(Host.Screen.Width / 2, Host.Screen.Height / 2, 0));
        CurrencyHelper.PlayFlyAnimation(CurrencyType.Gem, _info.PurchasingScore, middle.AsVector2());
    }
}
