/*
 * Points an arrow at the shop's place in the navigation while the player is in the camp. It ends
 * when the shop opens or the world unloads.
 */
using OrvoGame.Data.Behavior;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Shop;
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class ClickShopWeakStep : ArrowStep
{
    protected override bool HasButton => WorldHelper.IsCampWorld();

    /// <summary>Who has found the shop meanwhile needs no arrow.</summary>
    protected override void OnStart()
    {
        if (BehaviorDataManager.Instance.GetUiOpenTime(typeof(ShopUI)) > 0)
        {
            Finish();
            return;
        }

        // Without an open NavigationUI, ShowArrow finishes the step itself.
        FinishOn<UnloadWorldEvent>();
        FinishOnOpen<ShopUI>();
        ShowArrow<NavigationUI>(ArrowHelper.ArrowType.UIShop, "GoShopGuidePoint");
    }
}
