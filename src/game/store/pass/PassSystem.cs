/*
 * Runs the season pass from the server's reply to the end of the season, and ties together levels,
 * rewards, tasks and reports, which share one PassInfo. The constructor applies the saved season's
 * talents at once, then asks for the pass data as soon as the pass is unlocked. OnPassData decides
 * whether to change, start or stop the season; Tick repeats that request and ends the season when
 * its time is up. Purchases are first recorded as due in PassInfo and handed out when the season
 * is active.
 */
using System.Text.Json;
using Http.Data;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.Pass;
using OrvoGame.Data.Instruction;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.Player.IAP;

namespace OrvoGame.Player.Pass;

/// <summary>
/// The season pass. A season is active from the server's word until its end; its record stays until another is named,
/// and comes back if the same is named again.
/// </summary>
public sealed class PassSystem : IDisposable
{
    private const float TASK_REFRESH_CHECK_INTERVAL = 1;
    private const float PASSDATA_REFRESH_CHECK_INTERVAL = 300;

    private readonly PassInfo _passInfo = PlayerManager.GetPassInfo();
    private readonly Subscriptions _events = new();
    private readonly Subscriptions _untilUnlocked = new();
    private readonly Metronome _taskCheck = new(TASK_REFRESH_CHECK_INTERVAL);
    private readonly Metronome _dataCheck = new(PASSDATA_REFRESH_CHECK_INTERVAL);
    /// <summary>
    /// Stays -1 until a usable reply has come, even if the save already names a pass.
    /// </summary>
    private int _passId = -1;

    public PassSystem()
    {
        // Rewards takes the finished Levels, so this order matters. Tasks and Reports get this
        // object while it is still being built and may only store it.
        Levels = new PassLevels(_passInfo);
        Rewards = new PassRewards(_passInfo, Levels);
        Tasks = new PassTasks(_passInfo, this);
        Reports = new PassReports(_passInfo, this);
        // Must come before ApplyTalents, or the season's values would be in the save and in the
        // season's talents at the same time.
        Rewards.TakeTalentsOutOfSave();
        // The time away is counted before the server answers, and must be counted with them.
        Rewards.ApplyTalents(_passInfo.Season is not null && IsInDate());
        if (IsPassUnlocked())
            RefreshPassData();
        else
            _untilUnlocked.On<InstructionEvent>(OnInstruction);
        _events.On<IAPDeliveryEvent>(OnDelivery);
    }

    public PassLevels Levels { get; }
    public PassRewards Rewards { get; }
    public PassTasks Tasks { get; }
    public PassReports Reports { get; }

    /// <summary>Where the window opens: on the page last seen.</summary>
    public int PageIndex { get; set; }

    /// <summary>
    /// True only after a server reply. Talents may be applied earlier, so the two states can
    /// differ.
    /// </summary>
    internal bool IsActivated { get; private set; }

    public void Dispose()
    {
        // Goes first, while the tasks still exist: it clears the talents and tells listeners that
        // the season stopped.
        DeActive();
        Tasks.Dispose();
        _untilUnlocked.Dispose();
        _events.Dispose();
    }

    public void Tick(float deltaTime)
    {
        // Asks for talents, not for activation: a saved season that runs without a server answer
        // must also lose its talents when its time is up.
        if (Rewards.AreTalentsApplied && _taskCheck.Tick(deltaTime))
        {
            // Tasks are checked before the end date, so points can still be paid on the tick that
            // closes the season.
            if (IsActivated)
                CheckTasks();
            if (!IsInDate())
                DeActive();
        }
        if (_dataCheck.Tick(deltaTime) && IsPassUnlocked())
            RefreshPassData();
    }

    public void RefreshPassData() => PassHelper.GetPassDataList(OnPassData);

    /// <summary>
    /// The date is tested as well, because IsActivated stays true until the next task check after
    /// the end.
    /// </summary>
    public bool IsAvailable() => IsActivated && IsInDate();

    public int GetPassID() => _passId;

    public int GetPassName() => _passInfo.Season!.Name;

    public long GetRemainSeconds() => Math.Max(_passInfo.EndTime - TimeHelper.CurrentTimeStamp(), 0);

    public bool HasTicket() => _passInfo.HasTicket;

    public bool IsSupper() => _passInfo.IsSupper;

    public int GetChargeID() => _passInfo.Season?.ChargeID ?? -1;

    public int GetHighChargeID() => _passInfo.Season?.HighChargeID ?? -1;

    public int GetHighChargePointBonus() => _passInfo.Season!.BonusPoint;

    public int GetPoint() => _passInfo.Points;

    /// <summary>Only an active season takes points.</summary>
    public void AddPoint(int point)
    {
        if (!IsActivated)
            return;
        // Both are read before the change, so the event can say whether a level or a repeat was
        // gained.
        var (level, loops) = (Levels.GetCurrentLevel(), Levels.GetLoopRewardCount());
        _passInfo.Points += point;
        EventManager.SendGuarded(
            new PassPointChangeEvent(Levels.GetCurrentLevel() > level || Levels.GetLoopRewardCount() > loops));
    }

    /// <summary>
    /// Adds the full cost of the next level, so progress is kept: who stands 40 points into a level
    /// is still 40 points in after it.
    /// </summary>
    public void LevelUp() => AddPoint(Levels.GetLevelDeltaCost(Levels.GetCurrentLevel() + 1));

    public void ApplyTicket(bool isSupper)
    {
        // Someone who has a ticket keeps it as it is; a second call doesn't change IsSupper.
        if (HasTicket())
            return;
        (_passInfo.HasTicket, _passInfo.IsSupper) = (true, isSupper);
        // Comes with the ticket, if the daily list has room.
        Tasks.Add1DailyTask();
    }

    private static bool IsPassUnlocked() =>
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenPass);

    /// <summary>
    /// Both ends are excluded, and the clock is read once for the two comparisons.
    /// </summary>
    private bool IsInDate() =>
        TimeHelper.CurrentTimeStamp() is var now && _passInfo.StartTime < now && now < _passInfo.EndTime;

    private void OnInstruction(InstructionEvent evt)
    {
        if (evt.ActionType != InstructionActionType.OpenPass)
            return;
        // Unlocking is needed once, so listening ends here.
        _untilUnlocked.Dispose();
        RefreshPassData();
    }

    private void OnPassData(PassResponseData? reply)
    {
        // No reply leaves everything as it was, unlike an empty list or a version that doesn't
        // match, which stops the season.
        if (reply is null)
            return;
        OLogger.OWarning("[Pass] get pass data toString:" + JsonSerializer.Serialize(reply, HttpJson.Options));
        if (reply.GamePassList is not [{ } data, ..] || !data.IsVersionMatch())
        {
            DeActive();
            return;
        }
        var start = Math.Max(data.StartTime, 0);
        // Must run before the id and the times are overwritten, since it settles the old season
        // with them.
        if (data.ID != _passInfo.PassID)
            ChangeSeason(start);
        _passId = _passInfo.PassID = data.ID;
        (_passInfo.StartTime, _passInfo.EndTime) = (start, data.EndTime);
        if (_passInfo.Season is null)
            OLogger.OWarning("[Pass] pass config:{0} not exist", _passId);
        else if (!IsActivated && IsInDate())
            Active();
    }

    /// <summary>First whatever was won and not fetched goes to the camp.</summary>
    private void ChangeSeason(long nextStart)
    {
        // From here on AddPoint would ignore points, which is why those of finished tasks are
        // added to the total directly.
        DeActive();
        var (start, hasGifts) = (_passInfo.StartTime, false);
        if (_passInfo.Season is not null)
        {
            // Before ClaimAll, so that a level reached with these last points still gives its
            // rewards.
            _passInfo.Points += Tasks.TakeDoneTasks();
            hasGifts = Rewards.ClaimAll();
        }
        // Follows the claims, so Encode sees them already marked. The start times tell the seasons
        // apart here, not the pass ids. If the next one isn't known, the record is reset.
        var isKnown = PlayerManager.GetEarlierTerms().Change(
            "season", start, nextStart, _passInfo.Encode, _passInfo.DecodeSeason);
        if (!isKnown)
            _passInfo.Reset();
        if (hasGifts)
            TellOfGifts(start);
    }

    /// <summary>
    /// The id is built from the season's start, so seasons with different starts get different
    /// letters.
    /// </summary>
    private static void TellOfGifts(long seasonStart) => HomeManager.MailSys.Post(new MailItemInfo
    {
        ID = $"season-{seasonStart}",
        Title = Lang.Get(TextId.SeasonGiftsTitle),
        Content = Lang.Get(TextId.SeasonGiftsLetter),
        StartTime = TimeHelper.CurrentTimeStamp(),
        EndTime = MailItemInfo.Never,
    });

    private void Active()
    {
        // First, so that what was finished on an earlier day still pays.
        IsActivated = true;
        // Comes before the ticket: on a new day the tasks are drawn first, and the ticket then
        // adds one.
        CheckTasks();
        HandOutDueTicket();
        // Does nothing if the constructor has applied them already.
        Rewards.ApplyTalents(true);
        // Needed when no task was drawn just now: the saved tasks would otherwise not have reached
        // the handler.
        Tasks.UpdateMissionHandler();
        EventManager.SendGuarded<PassActiveEvent>();
        Log.Warning("[Pass] activate");
    }

    private void CheckTasks()
    {
        Tasks.CheckUpdateDailyTasks();
        Tasks.CheckUpdateSeasonTasks();
    }

    private void DeActive()
    {
        // Stands before the check because talents can be applied without an active season.
        Rewards.ApplyTalents(false);
        if (!IsActivated)
            return;
        IsActivated = false;
        EventManager.SendGuarded<PassDeActiveEvent>();
        Log.Warning("[Pass] deactivate");
    }

    private void OnDelivery(IAPDeliveryEvent purchase)
    {
        bool Sells(PassCfgLine line) => purchase.ChargeID == line.ChargeID || purchase.ChargeID == line.HighChargeID;

        // A payment can reach a save that has seen no season yet.
        var seller = _passInfo.Season ?? ConfigManager.Pass.GetLineList().Values.FirstOrDefault(Sells);
        // A purchase that isn't a pass is left unmarked.
        if (seller is null || !Sells(seller))
            return;
        _passInfo.IsTicketDue = true;
        // The dearer charge adds its bonus, the plain one 0. Points add up if several purchases
        // wait.
        _passInfo.DuePoints += purchase.ChargeID == seller.ChargeID ? 0 : seller.BonusPoint;
        if (IsActivated)
            HandOutDueTicket();
        // Only after the purchase is recorded in PassInfo, so one made while no season is active
        // still waits there for Active.
        purchase.MarkDelivered();
        EventManager.SendGuarded<ActivatePassTicketEvent>();
    }

    private void HandOutDueTicket()
    {
        if (!_passInfo.IsTicketDue)
            return;
        // Copied and cleared before anything is given, so a listener that leads back here finds
        // nothing due. Bonus points also mark the dearer ticket: 500 due gives isSupper true and
        // then 500 points. They are paid even if there was a ticket before.
        var points = _passInfo.DuePoints;
        (_passInfo.IsTicketDue, _passInfo.DuePoints) = (false, 0);
        ApplyTicket(isSupper: points > 0);
        if (points > 0)
            AddPoint(points);
    }
}
