/*
 * Masks the start button of the open level dialog. It finishes when such a dialog closes, or at
 * once if none is open.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Guide;

public sealed class ClickLevelStartButtonMasked() : MaskStep(GuideArrowDirection.Up)
{
    protected override bool IsNeedless => LevelTargets.FindDialog() is null;

    protected override GuideMaskShape Shape => GuideMaskShape.Rectangle;

    protected override void Begin() => FinishOn<CloseUIEvent>(static evt => LevelTargets.IsDialog(evt.UIType));

    protected override SceneObject? FindTarget() => LevelTargets.FindStartButton();
}
