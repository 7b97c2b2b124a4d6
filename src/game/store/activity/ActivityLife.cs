using Http.Data;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Activity;

namespace OrvoGame.Player.Activity;

/// <summary>
/// Leads an event through its life, while the camp is shown: it is announced, invites to its island, ends, and offers
/// the reward for the player's rank, which <see cref="ActivityDataHandler"/> pays. The navigation bar shows
/// how it stands. Whom the end meets on the island, <see cref="ActivityMainUI"/> takes home.
/// </summary>
public sealed class ActivityLife(ActivitySystem activities)
{
    private readonly Metronome _refresh = new(Configure.Activity.NAVIGATION_REFRESH_TIME);

    /// <summary>Dialogs that come unasked, and wait until the player is free.</summary>
    private readonly Queue<Action> _greetings = [];

    private int _rank;

    /// <summary>Counts the changes, so that the server's answer to an earlier question is known as late.</summary>
    private int _turn;

    public ActivityStatus Status { get; private set; }

    /// <summary>The event that the status is about. There may be none while that is Disable.</summary>
    public ActivityData? Data { get; private set; }

    public void Tick(float deltaTime)
    {
        if (_refresh.Tick(deltaTime))
            Check();
        if (_greetings.Count > 0 && UIQueueHelper.IsPlayerFree)
            _greetings.Dequeue()();
    }

    /// <summary>Opens the reward that waits. Put off, it is offered again.</summary>
    public void OpenReward()
    {
        OpenReward(Data!);
        Change(ActivityStatus.Disable, null);
    }

    /// <summary>Now and then, and whenever world, features or the calendar have changed.</summary>
    internal void Check()
    {
        if (!WorldHelper.IsCampWorld()
            || !InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenActivity))
            Change(ActivityStatus.Disable, null);
        else if (Status is not (ActivityStatus.Checking or ActivityStatus.Reward) || Data!.HasClaimed
            || activities.Calendar.GetFirstEnable() is not null)
            Change(StatusOf(activities.Calendar.GetFirst()), activities.Calendar.GetFirst());
    }

    private ActivityStatus StatusOf(ActivityData? data) =>
        data is null || activities.GetActivityCfg(data.ID) is null ? ActivityStatus.Disable
        : data.IsEnable() ? ActivityStatus.Activate
        : data.IsAdvance() ? ActivityStatus.Advance
        : data.IsReward() ? ActivityStatus.Checking
        : ActivityStatus.Disable;

    private void Change(ActivityStatus status, ActivityData? data)
    {
        var isSame = status == Status && (status == ActivityStatus.Disable || data!.ID == Data!.ID);
        (Status, Data) = (status, data);
        if (isSame)
            return;
        _turn++;
        _greetings.Clear();
        if (status == ActivityStatus.Activate)
            Begin(data!);
        else if (status == ActivityStatus.Checking)
            AskForReward(data!, isDue => Change(isDue ? ActivityStatus.Reward : ActivityStatus.Disable, data));
        EventManager.SendGuarded<ActivityStateChangedEvent>();
    }

    /// <summary>While an event runs, the reward of the one before it is brought up, and then the invitation.</summary>
    private void Begin(ActivityData running)
    {
        if (activities.Calendar.GetFirstReward() is { } ended)
        {
            AskForReward(ended, isDue =>
            {
                if (isDue && UIManager.FindUI<ActivityRankRewardViewUI>() is null)
                    _greetings.Enqueue(() => OpenReward(ended));
                Invite();
            });
        }
        else
        {
            Invite();
        }

        // Only now, since the question above takes the last island's score along.
        if (running.ID != activities.Info.ActivityID)
        {
            ActivityDataHandler.ClaimLastMissionReward();
            ActivityDataHandler.BringPurchasesHome();
        }
        activities.Info.Set(running.ID, running.StartTime);

        void Invite() => _greetings.Enqueue(() =>
        {
            if (!activities.Info.IsGreeted)
                UIQueueHelper.Enqueue<ActivityRewardUI>(running, true);
        });
    }

    /// <summary>The score goes first, or the rank might be that of an older one.</summary>
    private void AskForReward(ActivityData data, Action<bool> answer)
    {
        var turn = _turn;
        activities.Island.SyncScore(data.ID, () => ActivityHelper.IsClaimed(data.ID, result =>
        {
            if (turn != _turn)
                return;
            _rank = result.UserRank;
            var isDue = !result.HasClaimed && activities.GetActivityRankRewardCfg(data.ID, _rank) is not null;
            answer(isDue);

            // Or it would be asked about for ever, and hide the announcement of the next.
            if (!isDue && _rank != ActivityHelper.UnknownRank)
                activities.Calendar.MarkClaimed(data.ID);
        }));
    }

    private void OpenReward(ActivityData data)
    {
        var tier = activities.GetActivityRankRewardCfg(data.ID, _rank)!;
        Analyzer.EventDlgSettle.ShowFrom(tier.Tier, "finish");
        Analyzer.EventDlgSettle.ClickClaim(tier.Tier, ActivityWidgets.Describe(tier.RewardList!));
        Analyzer.EventActRank.FinishRank(_rank);
        Analyzer.ScrCamp.ClickEvent(data.ID, "finish");
        UIManager.OpenUI<ActivityRankRewardViewUI>(tier, data, _rank);
    }
}
