/*
 * Handles one level's rewards of one kind, free or paid, in a set of cells. Show stores the level,
 * and the properties then look up that level's rewards and claim state afresh on each read. OnTap
 * claims them if it can, and otherwise reports the tapped one and opens its details.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config.Pass;
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace OrvoGame.UI.Pass;

/// <summary>The free rewards of a level, or those of the ticket. They are claimed together.</summary>
internal sealed class PassTrack
{
    private readonly SceneObject _root;
    private readonly bool _isFree;
    private readonly List<PassRewardCell> _cells = [];
    private int _level;

    public PassTrack(SceneObject root, bool isFree)
    {
        (_root, _isFree) = (root, isFree);
        // Cells are taken as Item0, Item1 and so on up to the first number missing. The index is
        // copied, because the callback would otherwise read the final count.
        while (root.Find($"Items/Item{_cells.Count}") is { } item)
        {
            var index = _cells.Count;
            _cells.Add(new PassRewardCell(item, () => OnTap(index)));
        }
        // The index matters just when nothing can be claimed, and then Show hides this button.
        root.Find("Items/ClaimButton").AddButton(() => OnTap(0));
    }

    private static PassSystem Pass => PlayerManager.PassSys;
    private static PassRewards All => Pass.Rewards;
    private PassReward[] Rewards => _isFree ? All.GetFreeRewards(_level) : All.GetPassRewards(_level);
    private bool CanClaim => _isFree ? All.IsCanClaimFreeReward(_level) : All.IsCanClaimPassReward(_level);
    private bool IsClaimed => _isFree ? All.IsClaimedFreeReward(_level) : All.IsClaimedPassReward(_level);

    public void Show(int level)
    {
        _level = level;
        _root.SetActive(Rewards is not []);
        UIHelper.SetActive(_root, "Items/ClaimButton", CanClaim);
        // Cells beyond the rewards get null and hide.
        for (var i = 0; i < _cells.Count; i++)
            _cells[i].Show(Rewards.ElementAtOrDefault(i), CanClaim, IsClaimed, !_isFree && !Pass.HasTicket());
    }

    private void OnTap(int index)
    {
        if (!CanClaim)
        {
            Report(Rewards[index]);
            Rewards[index].OpenDetail();
            return;
        }
        // The reports go out before the claim, since Report reads CanClaim, which the claim can
        // change.
        Array.ForEach(Rewards, Report);
        foreach (var cell in _cells.Take(Rewards.Length))
            cell.Cheer();
        _root.SwallowDoubleClick();
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        if (_isFree)
            All.ClaimFreeReward(_level);
        else
            All.ClaimPassReward(_level);
    }

    private void Report(PassReward reward) =>
        Analyzer.DlgBattlePass.ClickReward(Pass.GetPassID(), CanClaim, _isFree, _level + 1, reward.RewardID);
}
