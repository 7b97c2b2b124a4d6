using Http.Data;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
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
    private readonly Glow _glow;

    /// <summary>Dialogs that come unasked. They wait until the player has nothing but the camp in view.</summary>
    private readonly Queue<Action> _greetings = [];
    private ActivityData? _activityData;
    private StatusIndex _status;
    private int _rank;

    /// <summary>Counts the changes, so that the server's answer to an earlier question is known as late.</summary>
    private int _turn;

    public NavigationActivityNode(SceneObject master)
        : base(master)
    {
        _glow = new Glow(master, ResDefine.SfxActivity.EffActiveIcon);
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
        if (_greetings.Count > 0 && UIManager.FindNotPermanentUi() is null && UIManager.FindUI<ReadyUI>() is null
            && !GuideManager.IsScreenTaken())
            _greetings.Dequeue()();
    }

    public override void Dispose()
    {
        _turn++;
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
        _turn++;
        _greetings.Clear();
        Show();
        if (ReportName is { } name)
            Analyzer.ScrCamp.ShowEvent(data!.ID, name);
        if (status == StatusIndex.Activate)
            Greet(data!);
        else if (status == StatusIndex.Checking)
            AskForReward(data!, isDue => ChangeStatus(isDue ? StatusIndex.Reward : StatusIndex.Disable, data));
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

    /// <summary>While an event runs the entry leads to its island, so a reward that waits is brought up.</summary>
    private void Greet(ActivityData running)
    {
        var isNew = Events.Info.ActivityID != running.ID;
        if (Events.Calendar.GetFirstReward() is { } ended)
        {
            AskForReward(ended, isDue =>
            {
                if (isDue)
                    _greetings.Enqueue(() => OfferReward(ended));
                Invite();
            });
        }
        else
        {
            Invite();
        }

        // Only now, since the question above takes the last island's score along.
        Events.Info.Set(running.ID);

        void Invite()
        {
            if (isNew)
                _greetings.Enqueue(() => UIQueueHelper.Enqueue<ActivityRewardUI>(running, true));
        }
    }

    /// <summary>The score goes first, or the rank might be that of an older one.</summary>
    private void AskForReward(ActivityData data, Action<bool> answer)
    {
        var turn = _turn;
        Events.Island.SyncScore(data.ID, () => ActivityHelper.IsClaimed(data.ID, result =>
        {
            if (turn != _turn)
                return;
            _rank = result.UserRank;
            var isDue = !result.HasClaimed && Events.GetActivityRankRewardCfg(data.ID, _rank) is not null;
            answer(isDue);
            // Or it would be asked about for ever, and hide the announcement of the next.
            if (!isDue && _rank != ActivityHelper.UnknownRank)
                Events.Calendar.MarkClaimed(data.ID);
        }));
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
                ActivityFerry.ToIsland(data, () =>
                {
                    Analyzer.ScrCamp.ClickEvent(data.ID, "open");
                    Analyzer.ScrEvent.ShowFrom("camp");
                });
                break;
            case StatusIndex.Reward:
                OfferReward(data);
                ChangeStatus(StatusIndex.Disable, null);
                break;
        }
    }

    private void OfferReward(ActivityData data)
    {
        var tier = Events.GetActivityRankRewardCfg(data.ID, _rank)!;
        Analyzer.EventDlgSettle.ShowFrom(tier.Tier, "finish");
        Analyzer.EventDlgSettle.ClickClaim(tier.Tier, ActivityWidgets.Describe(tier.RewardList!));
        Analyzer.EventActRank.FinishRank(_rank);
        Analyzer.ScrCamp.ClickEvent(data.ID, "finish");
        UIManager.OpenUI<ActivityRankRewardViewUI>(tier, data, _rank);
    }
}
