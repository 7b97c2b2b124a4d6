/*
 * Points an arrow at the way to the levels until the world unloads, or ends at once without an
 * open NavigationUI.
 */
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class GoToLevelWeakStep : ArrowStep
{
    protected override bool HasButton => WorldHelper.IsCampWorld();

    protected override void OnStart()
    {
        FinishOn<UnloadWorldEvent>();
        ShowArrow<NavigationUI>(ArrowHelper.ArrowType.UILevel, "GoLevelGuidePoint");
    }
}
