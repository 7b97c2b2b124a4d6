/*
 * Points a mask at one level's isle on the map, and finishes once a level dialog has ended its
 * opening animation.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Level;

namespace OrvoGame.Guide;

/// <param name="level">Its index.</param>
public sealed class ClickLevelMasked(int level) : MaskStep(GuideArrowDirection.Up)
{
    /// <summary>
    /// For level 3, a latest index of 4 ends the group, while 3 doesn't.
    /// </summary>
    protected override bool IsLost => LevelManager.Info.LatestLevelIndex > level;

    protected override void Begin() => FinishOn<OpenUIAnimEndEvent>(static evt => LevelTargets.IsDialog(evt.UIType));

    protected override SceneObject? FindTarget() => LevelTargets.FindIsle(level);

    protected override Action Lock(SceneObject target) => LevelTargets.HoldIsle(level);

    protected override void BringIntoView() => LevelTargets.ShowIsle(level);
}
