using OrvoFramework.Core.Event;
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
        FinishOn<OpenUIEvent>(static evt => evt.UIType == typeof(ShopUI));
        ShowArrow<NavigationUI>(ArrowHelper.ArrowType.UIShop, "GoShopGuidePoint");
    }
}
