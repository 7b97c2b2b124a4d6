/*
 * Points at the first offer on the open tab that costs nothing and is available, until an element
 * or a loot orb is pushed.
 */
using OrvoGame.Player;
using OrvoGame.Player.Shop;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

public sealed class ClickShopCurrentTabFreeItem : ShopOfferStep
{
    protected override void Begin()
    {
        base.Begin();
        FinishOn<PushElementEvent>();
        FinishOn<PushLootOrbEvent>();
    }

    protected override bool IsWanted(ShopItem offer) =>
        offer.GetPrice() == 0 && PlayerManager.ShopSys.GetCfgStatus(offer.Cfg) == ShopItemStatus.Available;
}
