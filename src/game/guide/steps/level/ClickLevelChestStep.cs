/*
 * Masks all but the chest entrance until LevelChestUI opens; if that window is open already, it
 * finishes without pointing.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

public sealed class ClickLevelChestStep() : MaskStep(GuideArrowDirection.Down)
{
    protected override bool IsNeedless => UIManager.IsOpened<LevelChestUI>();

    protected override void Begin() => FinishOnOpen<LevelChestUI>();

    protected override SceneObject? FindTarget() => FindIn<LevelChestEntranceUI>("Content/LevelChestGuidePoint");
}
