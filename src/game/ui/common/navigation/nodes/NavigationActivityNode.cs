using Http.Data;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.UI.Activity;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI;

/// <summary>Announces an event, leads to its island while it runs, and then offers the reward for the rank.</summary>
public sealed class NavigationActivityNode : NavigationBaseNode
{
    private readonly Metronome _refresh = new(Configure.Activity.NAVIGATION_REFRESH_TIME);
    private readonly LoopEffect _glow;
    private readonly ActivityHerald _herald = new();
    private ActivityData? _activityData;
    private StatusIndex _status;

    public NavigationActivityNode(SceneObject master)
        : base(master)
    {
        _glow = new LoopEffect(master, ResDefine.SfxActivity.EffActiveIcon);
        master.AddButton(OnClick);
        Handlers.On<ActivityLoadEvent>(_ => Check());
        Handlers.On<UnloadWorldEvent>(_ => Check());
        Handlers.On<LoadWorldEvent>(_ => Check());
        Handlers.On<InstructionEvent>(OnInstruction);
    }

    private enum StatusIndex : byte
    {
        Disable,
        Advance,
        Activate,
        Checking,
        Reward,
    }

    private static ActivitySystem Events => PlayerManager.ActivitySys;

    private string? ReportName => _status switch
    {
        StatusIndex.Advance => "coming",
        StatusIndex.Activate => "open",
        StatusIndex.Reward => "finish",
        _ => null,
    };

    public override void Check()
    {
        if (!WorldHelper.IsCampWorld()
            || !InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenActivity))
            ChangeStatus(StatusIndex.Disable, null);
        else if (_status is not (StatusIndex.Checking or StatusIndex.Reward) || _activityData!.HasClaimed)
            ChangeStatus(StatusOf(Events.Calendar.GetFirst()), Events.Calendar.GetFirst());
    }

    public override void OnTick(float deltaTime)
    {
        if (_refresh.Tick(deltaTime))
            Check();

        if (_status == StatusIndex.Activate)
            Master.SetCountdown("ActivityIconImage/Bg/Time", Events.Calendar.GetSecondsLeft());
        _herald.Tick();
    }

    public override void Dispose()
    {
        _herald.Forget();
        base.Dispose();
    }

    private static StatusIndex StatusOf(ActivityData? data) =>
        data is null || Events.GetActivityCfg(data.ID) is null ? StatusIndex.Disable
        : data.IsEnable() ? StatusIndex.Activate
        : data.IsAdvance() ? StatusIndex.Advance
        : data.IsReward() ? StatusIndex.Checking
        : StatusIndex.Disable;

    private void OnInstruction(InstructionEvent evt)
    {
        var wasHidden = !Master.ActiveSelf;
        Check();
        if (wasHidden && Master.ActiveSelf)
            Debut.Play(Master);
    }

    private void ChangeStatus(StatusIndex status, ActivityData? data)
    {
        var isSame = status == _status && (status == StatusIndex.Disable || data!.ID == _activityData!.ID);
        (_status, _activityData) = (status, data);
        if (isSame)
            return;
        _herald.Forget();
        Show();
        if (ReportName is { } name)
            Analyzer.ScrCamp.ShowEvent(data!.ID, name);
        if (status == StatusIndex.Activate)
            _herald.Greet(data!);
        else if (status == StatusIndex.Checking)
            _herald.AskForReward(data!, isDue => ChangeStatus(isDue ? StatusIndex.Reward : StatusIndex.Disable, data));
        EventManager.Send<ActivityStateChangedEvent>();
    }

    private void Show()
    {
        Master.SetActive(_status is not (StatusIndex.Disable or StatusIndex.Checking));
        _glow.Show(Master.ActiveSelf);
        if (!Master.ActiveSelf)
            return;

        UIHelper.SetActive(Master, "RewardIconImage", _status == StatusIndex.Reward);
        UIHelper.SetActive(Master, "ActivityIconImage", _status != StatusIndex.Reward);
        UIHelper.SetActive(Master, "ActivityIconImage/Bg", _status == StatusIndex.Activate);
        if (Events.Calendar.GetActivityIcon() is { } icon)
            Master.SetSprite("ActivityIconImage", icon);
    }

    private void OnClick()
    {
        var data = _activityData!;
        switch (_status)
        {
            case StatusIndex.Advance:
                Analyzer.ScrCamp.ClickEvent(data.ID, "coming");
                UIQueueHelper.Enqueue<ActivitySplashUI>(data);
                break;
            case StatusIndex.Activate:
                Ferry.ToIsland(data, () =>
                {
                    Analyzer.ScrCamp.ClickEvent(data.ID, "open");
                    Analyzer.ScrEvent.ShowFrom("camp");
                });
                break;
            case StatusIndex.Reward:
                _herald.OfferReward(data);
                ChangeStatus(StatusIndex.Disable, null);
                break;
        }
    }
}
