using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Player.Shop;
using OrvoGame.UI;
using OrvoGame.UI.Shop;

namespace OrvoGame.Guide;

public sealed class ClickBuyCoinBuild : ShopOfferStep
{
    private const int CoinBuildId = 303;

    protected override void Begin()
    {
        base.Begin();
        Listen<ShopBuyItemEvent>(_ =>
        {
            UIManager.FindUI<ShopUI>()?.CloseShop();
            Finish();
        });
        AbortOn<ShopBuyItemFailEvent>();

        // The shop's answer when the camp has no room: only outside the shop can the player make some.
        Listen<OpenUIEvent>(evt =>
        {
            if (evt.UIType == typeof(MessageBoxUI))
                Abort();
        });
    }

    protected override bool IsWanted(ShopItem offer) => offer.Cfg.ID == CoinBuildId;
}
