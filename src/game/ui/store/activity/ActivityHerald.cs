using Http.Data;
using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.World;

namespace OrvoGame.UI.Activity;

/// <summary>Brings up the news of events: the invitation to a new one, and the reward for a rank.</summary>
internal sealed class ActivityHerald
{
    /// <summary>Dialogs that come unasked. They wait until the player has nothing but a calm camp in view.</summary>
    private readonly Queue<Action> _greetings = [];
    private int _rank;

    /// <summary>Counts the changes, so that the server's answer to an earlier question is known as late.</summary>
    private int _turn;

    private static ActivitySystem Events => PlayerManager.ActivitySys;

    public void Tick()
    {
        if (_greetings.Count > 0 && UIManager.FindNotPermanentUi() is null && UIManager.FindUI<ReadyUI>() is null
            && !GuideManager.IsScreenTaken() && WorldManager.GetWorld() is not { IsCalm: false })
            _greetings.Dequeue()();
    }

    /// <summary>What waits, and what the server has yet to answer, is out of date.</summary>
    public void Forget()
    {
        _turn++;
        _greetings.Clear();
    }

    /// <summary>While an event runs the entry leads to its island, so a reward that waits is brought up.</summary>
    public void Greet(ActivityData running)
    {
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

        void Invite() => _greetings.Enqueue(() =>
        {
            if (!Events.Info.IsGreeted)
                UIQueueHelper.Enqueue<ActivityRewardUI>(running, true);
        });
    }

    /// <summary>The score goes first, or the rank might be that of an older one.</summary>
    public void AskForReward(ActivityData data, Action<bool> answer)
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

    public void OfferReward(ActivityData data)
    {
        var tier = Events.GetActivityRankRewardCfg(data.ID, _rank)!;
        Analyzer.EventDlgSettle.ShowFrom(tier.Tier, "finish");
        Analyzer.EventDlgSettle.ClickClaim(tier.Tier, ActivityWidgets.Describe(tier.RewardList!));
        Analyzer.EventActRank.FinishRank(_rank);
        Analyzer.ScrCamp.ClickEvent(data.ID, "finish");
        UIManager.OpenUI<ActivityRankRewardViewUI>(tier, data, _rank);
    }
}
