using OrvoFramework.Core.Event;
using OrvoGame.UI;
using OrvoGame.UI.Shop;

namespace OrvoGame.Guide;

public class ClickShop() : MaskStep(GuideArrowDirection.Down)
{
    protected override void Begin() => FinishOn<OpenUIEvent>(static evt => evt.UIType == typeof(ShopUI));

    protected override SceneObject? FindTarget() => FindIn<NavigationUI>("NavShop");
}
