/*
 * Masks the daily task entry, with the map frozen and the task boat brought into view, until the
 * task window opens. A closed entry or an open task window makes it needless.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Home.Daily;
using OrvoGame.UI.Home.DailyTask;

namespace OrvoGame.Guide;

public sealed class ClickDailyTask() : MaskStep(GuideArrowDirection.Up)
{
    protected override bool IsNeedless => UIManager.IsClosed<DailyTaskEntryUI>() || UIManager.IsOpened<DailyTaskUI>();

    protected override void Begin() => FinishOnOpen<DailyTaskUI>();

    protected override SceneObject? FindTarget() => FindIn<DailyTaskEntryUI>("Click");

    protected override Action Lock(SceneObject target) => FreezeMap();

    protected override void BringIntoView() => TalkView.ShowTaskBoat();
}
