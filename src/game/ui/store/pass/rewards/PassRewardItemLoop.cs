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
    }

    private static PassSystem Pass => PlayerManager.PassSys;

    public void Refresh()
    {
        var (part, count) = (Pass.GetLoopRewardProgress(), Pass.GetLoopRewardCount());
        UIHelper.GetComponent<Slider>(_root, "Progress")!.Value = part > 0.5f ? part : 0;
        _cell.Show(Pass.GetLoopReward() with { Value = count }, Pass.IsCanClaimLoopReward(), false, !Pass.HasTicket());
        UIHelper.SetActive(_root, "Item/Reward/Text", count > 0);
        UIHelper.SetActive(_root, "Item/Claim", Pass.IsCanClaimLoopReward());
        _root.SetText("Text", Lang.Get(44012, Pass.GetLoopLevelCost()));
    }

    private void OnTap()
    {
        var (reward, canClaim) = (Pass.GetLoopReward(), Pass.IsCanClaimLoopReward());
        Analyzer.DlgBattlePass.ClickReward(
            Pass.GetPassID(), canClaim, isFree: false, Pass.GetMaxLevelCount() + 1, reward.RewardID);
        if (canClaim)
        {
            _cell.Cheer();
            AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
            Pass.ClaimLoopReward();
        }
        else if (Pass.HasTicket())
            reward.OpenDetail();
        else
            UIQueueHelper.Enqueue<PassBuyUI>();
    }
}
