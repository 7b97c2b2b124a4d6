/*
 * Masks the NavCamp widget until a LoadWorldEvent arrives, or finishes at once when the player is
 * in the camp already.
 */
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class ClickNavigationCampStep() : MaskStep(GuideArrowDirection.Down)
{
    protected override bool IsNeedless => WorldHelper.IsCampWorld();

    protected override void Begin() => FinishOn<LoadWorldEvent>();

    protected override SceneObject? FindTarget() => FindIn<NavigationUI>("NavCamp");
}
