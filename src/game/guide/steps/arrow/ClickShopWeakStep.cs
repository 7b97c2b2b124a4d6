using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Shop;
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class ClickShopWeakStep : ArrowStep
{
    protected override void OnStart()
    {
        FinishOn<UnloadWorldEvent>();
        FinishOnOpen<ShopUI>();
        ShowArrow<NavigationUI>(ArrowHelper.ArrowType.UIShop, "GoShopGuidePoint");
    }
}
