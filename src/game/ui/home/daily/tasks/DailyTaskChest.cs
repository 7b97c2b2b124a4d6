/*
 * Runs one chest of the star track, where the tier picks both the reward and the stars it needs.
 * Refresh draws the glow and the taken look from DailyTaskSys. OnClick tries to claim and lets the
 * result decide between the collect effects and the gift's details.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using Resource;

namespace OrvoGame.UI.Home.DailyTask;

/// <summary>A gift for stars. A tap takes it when it is earned, and else shows what it is.</summary>
internal sealed class DailyTaskChest : WidgetRoot
{
    private static readonly Color Taken = new(0.5f, 0.5f, 0.5f);

    private readonly int _tier;
    private readonly LoopEffect _glow;

    public DailyTaskChest(SceneObject root, int tier)
    {
        (UITransform, _tier) = (root, tier);
        this.ShowIcon("Icon", DailyTaskDataHandler.GetTierReward(tier));
        this.SetText("Need/Text", $"{Configure.Home.DAILY_TASK_REQUEST_STAR[tier]}");
        root.AddButton(OnClick);
        _glow = new LoopEffect(
            () => MiscHelper.PlayParticleSfxBack(FindChild("Icon")!, ResDefine.SfxHome.EffActive3, isLoop: true));
    }

    public void Refresh()
    {
        _glow.Show(HomeManager.DailyTaskSys.CanClaimTier(_tier));
        // The glow is set before this return, so it is also updated for a chest not yet taken.
        if (!HomeManager.DailyTaskSys.IsRewardGot(_tier))
            return;
        GetComponent<Image>("Icon")!.Color = Taken;
        SetActive("Icon/Check", true);
    }

    private void OnClick()
    {
        // The claim itself is the test for whether the chest is earned, so no separate check can
        // disagree with it. When it is refused, the tap opens the details.
        if (!DailyTaskDataHandler.ClaimTier(_tier))
        {
            UIManager.OpenUI<ElementDetailUI>(DailyTaskDataHandler.GetTierReward(_tier));
            return;
        }
        Refresh();
        SfxManager.PlayParticleSfx(FindChild("Icon"), ResDefine.SfxHome.EffDailytradeCollect);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
    }
}
