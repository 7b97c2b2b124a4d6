/*
 * Shows the repeating reward: the progress towards it, its count and whether it can be claimed.
 * Refresh reads all of this from the pass system. The cell and its claim button share OnTap, which
 * claims, opens the details or, without a ticket, offers one.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace OrvoGame.UI.Pass;

/// <summary>What the points beyond the last level are worth.</summary>
internal sealed class PassRewardItemLoop
{
    private readonly SceneObject _root;
    private readonly PassRewardCell _cell;

    public PassRewardItemLoop(SceneObject root)
    {
        _root = root;
        _cell = new PassRewardCell(root.Find("Item")!, OnTap);
        root.Find("Item/Claim").AddButton(OnTap);
    }

    private static PassSystem Pass => PlayerManager.PassSys;

    public void Refresh()
    {
        var (part, count) = (Pass.Levels.GetLoopRewardProgress(), Pass.Levels.GetLoopRewardCount());
        // Up to and including half, the bar stays empty: 0.5 shows as 0, but 0.6 as 0.6.
        _root.SetBar("Progress", part > 0.5f ? part : 0);
        var canClaim = Pass.Rewards.IsCanClaimLoopReward();
        // The with expression makes a copy, so the pass system's own reward keeps its Value.
        _cell.Show(Pass.Rewards.GetLoopReward() with { Value = count }, canClaim, false, !Pass.HasTicket());
        UIHelper.SetActive(_root, "Item/Reward/Text", count > 0);
        UIHelper.SetActive(_root, "Item/Claim", canClaim);
        _root.SetText("Text", Lang.Get(TextId.PassLoopExplained, Pass.Levels.GetLoopLevelCost()));
    }

    private void OnTap()
    {
        var (reward, canClaim) = (Pass.Rewards.GetLoopReward(), Pass.Rewards.IsCanClaimLoopReward());
        // With 30 levels, the repeating reward is reported as level 31.
        Analyzer.DlgBattlePass.ClickReward(
            Pass.GetPassID(), canClaim, isFree: false, Pass.Levels.GetMaxLevelCount() + 1, reward.RewardID);
        if (canClaim)
        {
            _cell.Cheer();
            _root.SwallowDoubleClick();
            AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
            Pass.Rewards.ClaimLoopReward();
        }
        else if (Pass.HasTicket())
            reward.OpenDetail();
        else
            UIQueueHelper.Enqueue<PassBuyUI>();
    }
}
