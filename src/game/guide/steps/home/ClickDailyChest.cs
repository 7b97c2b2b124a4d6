/*
 * Masks the daily chest's box, with the map frozen and the raft brought into view, until the chest
 * is collected.
 */
using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI.Home.Daily;

namespace OrvoGame.Guide;

public sealed class ClickDailyChest() : MaskStep(GuideArrowDirection.Up)
{
    /// <summary>
    /// A missing window gives null, which counts as inactive.
    /// </summary>
    protected override bool IsNeedless =>
        UIManager.FindUI<DailyChestUI>()?.UITransform.IsActive != true || !HomeManager.DailySys.IsDailyChestReady();

    protected override void Begin() => FinishOn<DailyChestCollectEvent>();

    protected override SceneObject? FindTarget() => FindIn<DailyChestUI>("Content/BoxImage");

    protected override Action Lock(SceneObject target) => FreezeMap();

    protected override void BringIntoView() => TalkView.ShowRaft();
}
