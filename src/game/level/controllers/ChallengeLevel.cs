/*
 * Runs a level against a time limit, on top of the steps that LevelController lays down. OnEnter
 * picks the limit, the goal dialog leads to a countdown, and its end calls Begin. Tick then adds
 * to Record.ElapsedTime, from which the time left is derived. At the limit it asks the player to
 * buy time: AddTime sets the clock back, while CancelAddTime ends the run through Defeat.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using OrvoGame.UI.Level;
using OrvoGame.World;

namespace OrvoGame.Level;

/// <summary>Against a clock that stands still with the world. At its limit the player buys time or loses.</summary>
public sealed class ChallengeLevel(int levelIndex, int mapId, WorldInfo worldInfo)
    : LevelController(levelIndex, mapId, worldInfo)
{
    private const float TIME_ELAPSE_70_PERCENT = 0.7f;

    private LevelClockUI? _clockUi;
    private int _challengeTime;
    private bool _isShortOfTime;

    protected override AssetUri Music => Configure.Audio.Bg.LevelExUri;

    /// <summary>
    /// The cast cuts fractions off: with 0.9 seconds left this is already 0.
    /// </summary>
    private int SecondsLeft => (int)GetRemainTime();

    public float GetRemainTime() => _challengeTime - Record.ElapsedTime;

    public override void Tick(float deltaTime)
    {
        if (!IsRunning)
            return;
        // Held at the limit, so that bought time counts in full: 30 seconds bought at a limit of
        // 100 leave exactly 30.
        Record.ElapsedTime = Math.Min(Record.ElapsedTime + deltaTime, _challengeTime);
        _clockUi?.UpdateTime(SecondsLeft);
        var wasShortOfTime = _isShortOfTime;
        // The event goes out only on the tick that crosses 70 percent. Time bought can arm it
        // again: with a limit of 100, going from 75 back to 45 clears the flag, and the event is
        // sent once more at 70.
        _isShortOfTime = Record.ElapsedTime / _challengeTime >= TIME_ELAPSE_70_PERCENT;
        if (_isShortOfTime && !wasShortOfTime)
            EventManager.SendGuarded<ChallengeLevelTimeElapse70PercentEvent>();
        // What was dropped in time wins in time.
        if (GetRemainTime() <= 0 && !WorldManager.GetWorld()!.GetElementLayer().MergeController.IsMerging)
            ShowAddChallengeTimeDlg("fail");
    }

    /// <summary>The clock never shows more than the limit.</summary>
    public void AddTime(int seconds) => Record.ElapsedTime = Math.Max(Record.ElapsedTime - seconds, 0);

    public void CancelAddTime()
    {
        // Turning the offer down with time left, or after the level has ended, changes nothing.
        if (!IsOver && GetRemainTime() <= 0)
            Defeat();
    }

    public void ShowAddChallengeTimeDlg(string from) =>
        UIQueueHelper.Enqueue<AddChallengeTimeUI>(this, Record.BuyTimeCount, SecondsLeft, from);

    public override void Exit()
    {
        base.Exit();
        UIManager.CloseUI(_clockUi);
    }

    protected override void OnEnter()
    {
        var limits = ((ChallengeALevelCfgLine)Row).TimeList;
        // Each pass moves on to the next limit, and the last one stays: with three limits, a
        // PassCount of 2 or more takes the third.
        _challengeTime = limits[Math.Min(Record.PassCount, limits.Length - 1)];
        Analyzer.ScrLevel.Show(Record.ID, Record.PassCount, Record.PlayCount, GetRemainTime());
        _clockUi = UIManager.OpenUI<LevelClockUI>(_challengeTime, (Action)OnBtnAddTimeClick);
        _clockUi?.UpdateTime(SecondsLeft);
        Analyzer.BugTrack160Level.ChallengeLevelEnterFinish();
    }

    protected override void AskToBegin() =>
        UIQueueHelper.Enqueue<ChallengeLevelGoalUI>(SecondsLeft, LevelIndex, (Action)CountDown);

    protected override void AskToLeave()
    {
        Analyzer.ScrLevel.ClickBack(SecondsLeft);
        UIQueueHelper.Enqueue<ExitChallengeLevelUI>(SecondsLeft);
    }

    protected override Action Pass()
    {
        // The win is booked at once; the returned call opens the reward later, when the base class
        // has finished the cheering.
        LevelWin.BookChallenge(Record);
        return LevelWin.OfferReward;
    }

    protected override void HideHud()
    {
        base.HideHud();
        _clockUi?.SetActive(false);
    }

    private void CountDown() => UIManager.OpenUI<LevelCountDownUI>(Configure.Level.CHALLENGE_COUNTDOWN, (Action)Begin);

    /// <summary>Booked at once: a quit under the words would leave a run without time to be paid for again.</summary>
    private void Defeat()
    {
        // This sets IsOver, which stops Tick and keeps a second CancelAddTime from booking the
        // defeat twice.
        End(TextId.TimeIsUp, ShowLevelFail);
        PlayerManager.PauseSys.PauseWorld(true);
        // Read before the record is reset, as the report below needs the time of this run.
        var seconds = Record.ElapsedTime;
        Record.ResetLevel();
        LevelManager.Info.ResetCurrent();
        EventManager.SendGuarded(new LevelDefeatEvent(LevelIndex));
        Analyzer.ActLevel.FailLevel(Record.PassCount, Record.PlayCount, seconds);
    }

    private static void ShowLevelFail()
    {
        UIQueueHelper.Enqueue<ChallengeFailUI>();
        AudioManager.PlaySound(Configure.Audio.Level.ChallengeFail);
    }

    private void OnBtnAddTimeClick()
    {
        if (!IsRunning)
            return;
        Analyzer.ScrLevel.ClickAddTime(SecondsLeft);
        ShowAddChallengeTimeDlg("add");
    }
}
