using OrvoFramework.Core.Event;

namespace OrvoGame.Guide;

/// <param name="level">Its index.</param>
public sealed class ClickLevelMasked(int level) : MaskStep(GuideArrowDirection.Up)
{
    protected override void Begin() => FinishOn<OpenUIAnimEndEvent>(static evt => LevelTargets.IsDialog(evt.UIType));

    protected override SceneObject? FindTarget() => LevelTargets.FindIsle(level);

    protected override Action Lock(SceneObject target) => LevelTargets.HoldIsle(level);

    protected override void BringIntoView() => LevelTargets.ShowIsle(level);
}
