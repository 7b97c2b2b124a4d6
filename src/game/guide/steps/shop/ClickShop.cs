/*
 * Masks the NavShop widget until ShopUI opens; derived steps add their own conditions and
 * preparations.
 */
using OrvoGame.UI;
using OrvoGame.UI.Shop;

namespace OrvoGame.Guide;

public class ClickShop() : MaskStep(GuideArrowDirection.Down)
{
    protected override void Begin() => FinishOnOpen<ShopUI>();

    protected override SceneObject? FindTarget() => FindIn<NavigationUI>("NavShop");
}
