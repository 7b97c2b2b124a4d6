/*
 * Draws a reward's icon, amount, check mark, lock and glow, and passes taps to the callback given
 * to the constructor. It keeps no reward itself: the owner calls Show again when the state
 * changes, and Cheer on a claim.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config.Pass;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>One reward in its frame.</summary>
internal sealed class PassRewardCell
{
    private readonly SceneObject _root;
    private readonly LoopEffect _glow;

    public PassRewardCell(SceneObject root, Action onTap)
    {
        _root = root;
        _glow = new LoopEffect(root, ResDefine.SfxPass.EffPassReward);
        UIHelper.AddClickEvent(root, onTap, Configure.Audio.ClickUri);
        root.Add<MouseLight>();
    }

    /// <summary>Hidden without a reward.</summary>
    public void Show(PassReward? reward, bool canClaim, bool isClaimed, bool isLocked)
    {
        _root.SetActive(reward is not null);
        // The glow is set before the early return, so that a cell left without a reward doesn't
        // keep the glow of its last one.
        _glow.Show(reward is not null && canClaim);
        if (reward is null)
            return;
        _root.SetSprite("Reward/Icon", reward.GetIcon());
        _root.SetText("Reward/Text", reward.GetAmount());
        UIHelper.SetActive(_root, "Check", isClaimed);
        UIHelper.SetActive(_root, "Lock", isLocked);
    }

    public void Cheer()
    {
        _root.Get<ClipPlayer>()!.Trigger("Play");
        SfxManager.PlayParticleSfx(_root, ResDefine.SfxPass.EffPassClaim);
    }
}
