/*
 * Masks the NavLevel widget until an UnloadWorldEvent arrives, whichever world that is for.
 */
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class ClickNavigationLevelStep() : MaskStep(GuideArrowDirection.Down)
{
    protected override void Begin() => FinishOn<UnloadWorldEvent>();

    protected override SceneObject? FindTarget() => FindIn<NavigationUI>("NavLevel");
}
