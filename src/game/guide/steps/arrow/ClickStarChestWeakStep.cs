/*
 * Points an arrow at the star chest entrance until that closes, StarChestUI opens or a chest is
 * claimed.
 */
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

public sealed class ClickStarChestWeakStep : ArrowStep
{
    protected override void OnStart()
    {
        FinishOnClose<StarChestEntranceUI>();
        FinishOnOpen<StarChestUI>();
        FinishOn<ClaimStarChestEvent>();
        ShowArrow<StarChestEntranceUI>(ArrowHelper.ArrowType.UIStarChest, "Content");
    }
}
