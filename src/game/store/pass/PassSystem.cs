using Http.Data;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.Pass;
using OrvoGame.Data.Instruction;
using OrvoGame.Player.IAP;
using OrvoGame.World.Mission;

namespace OrvoGame.Player.Pass;

/// <summary>
/// The season pass. A season is active from the server's word until its end; its record stays until another is named.
/// </summary>
public sealed partial class PassSystem : IDisposable
{
    private const float TASK_REFRESH_CHECK_INTERVAL = 1;
    private const float PASSDATA_REFRESH_CHECK_INTERVAL = 300;

    private readonly PassInfo _passInfo = PlayerManager.GetPassInfo();
    private readonly MissionHandler _missionHandler = new(null);
    private int _passId = -1;
    private float _onSecTickTimer;
    private float _passDataUpdateTimer;
    private bool _isActivated;

    public PassSystem()
    {
        TakeTalentsOutOfSave();
        if (IsPassUnlocked())
            RefreshPassData();
        else
            EventManager.Register<InstructionEvent>(OnInstruction);
        EventManager.Register<IAPDeliveryEvent>(OnDelivery);
    }

    /// <summary>Where the window opens: on the page last seen.</summary>
    public int PageIndex { get; set; }

    /// <summary>Until the server has answered, that of the save.</summary>
    private PassCfgLine? KnownSeason => ConfigManager.Pass[_passInfo.PassID];
    private PassCfgLine Season => KnownSeason!;

    public void Dispose()
    {
        DeActive();
        _missionHandler.Dispose();
        EventManager.UnRegister<InstructionEvent>(OnInstruction);
        EventManager.UnRegister<IAPDeliveryEvent>(OnDelivery);
    }

    public void Tick(float deltaTime)
    {
        if (_isActivated && (_onSecTickTimer += deltaTime) > TASK_REFRESH_CHECK_INTERVAL)
        {
            _onSecTickTimer -= TASK_REFRESH_CHECK_INTERVAL;
            CheckUpdateDailyTasks();
            CheckUpdateSeasonTasks();
            if (!IsInDate())
                DeActive();
        }
        if ((_passDataUpdateTimer += deltaTime) <= PASSDATA_REFRESH_CHECK_INTERVAL)
            return;
        _passDataUpdateTimer -= PASSDATA_REFRESH_CHECK_INTERVAL;
        if (IsPassUnlocked())
            RefreshPassData();
    }

    public void RefreshPassData() => PassHelper.GetPassDataList(OnPassData);

    public bool IsAvailable() => _isActivated && IsInDate();

    public int GetPassID() => _passId;

    public int GetPassName() => Season.Name;

    public long GetRemainSeconds() => Math.Max(_passInfo.EndTime - TimeHelper.CurrentTimeStamp(), 0);

    public bool HasTicket() => _passInfo.HasTicket;

    public bool IsSupper() => _passInfo.IsSupper;

    public int GetChargeID() => KnownSeason?.ChargeID ?? -1;

    public int GetHighChargeID() => KnownSeason?.HighChargeID ?? -1;

    public int GetHighChargePointBonus() => Season.BonusPoint;

    public void ApplyTicket(bool isSupper)
    {
        if (HasTicket())
            return;
        (_passInfo.HasTicket, _passInfo.IsSupper) = (true, isSupper);
        if (_isActivated)
            Add1DailyTask();
    }

    private static bool IsPassUnlocked() =>
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenPass);

    private static bool IsVersionMatch(PassData data) =>
        PlayerManager.GetVersionInfo().CurrentVersionCode >= data.MinVersionNum;

    private bool IsInDate() =>
        TimeHelper.CurrentTimeStamp() is var now && _passInfo.StartTime < now && now < _passInfo.EndTime;

    private void OnInstruction(InstructionEvent evt)
    {
        if (evt.ActionType != InstructionActionType.OpenPass)
            return;
        EventManager.UnRegister<InstructionEvent>(OnInstruction);
        RefreshPassData();
    }

    private void OnPassData(PassResponseData? reply)
    {
        if (reply is null)
            return;
        if (reply.GamePassList is not [{ } data, ..] || !IsVersionMatch(data))
        {
            DeActive();
            return;
        }
        if (data.ID != _passInfo.PassID)
        {
            DeActive();
            _passInfo.Reset();
        }
        _passId = _passInfo.PassID = data.ID;
        (_passInfo.StartTime, _passInfo.EndTime) = (data.StartTime, data.EndTime);
        if (KnownSeason is null)
            OLogger.OWarning("[Pass] pass config:{0} not exist", _passId);
        else if (!_isActivated && IsInDate())
            Active();
    }

    private void Active()
    {
        // First, so that what was finished on an earlier day still pays.
        _isActivated = true;
        CheckUpdateDailyTasks();
        CheckUpdateSeasonTasks();
        HandOutDueTicket();
        ApplyTalents();
        UpdateMissionHandler();
        EventManager.Send<PassActiveEvent>();
    }

    private void DeActive()
    {
        if (!_isActivated)
            return;
        _isActivated = false;
        PlayerManager.TalentSys.ClearSeason();
        EventManager.Send<PassDeActiveEvent>();
    }

    private void OnDelivery(IAPDeliveryEvent purchase)
    {
        bool Sells(PassCfgLine line) => purchase.ChargeID == line.ChargeID || purchase.ChargeID == line.HighChargeID;

        // A payment can reach a save that has seen no season yet.
        var seller = KnownSeason ?? ConfigManager.Pass.GetLineList().Values.FirstOrDefault(Sells);
        if (seller is null || !Sells(seller))
            return;
        var isHigh = purchase.ChargeID != seller.ChargeID;
        ApplyTicket(isHigh);
        if (!_isActivated)
        {
            _passInfo.IsTicketDue = true;
            _passInfo.DuePoints += isHigh ? seller.BonusPoint : 0;
        }
        else if (isHigh)
            AddPoint(seller.BonusPoint);
        purchase.MarkDelivered();
        EventManager.Send<ActivatePassTicketEvent>();
    }

    private void HandOutDueTicket()
    {
        if (!_passInfo.IsTicketDue)
            return;
        Add1DailyTask();
        AddPoint(_passInfo.DuePoints);
        (_passInfo.IsTicketDue, _passInfo.DuePoints) = (false, 0);
    }
}
