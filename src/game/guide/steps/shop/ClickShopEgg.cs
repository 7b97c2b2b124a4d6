using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

public sealed class ClickShopEgg : ShopOfferStep
{
    private const int EggID = 101;
    private const int EggElementID = 7001300;

    protected override bool IsNeedless => PlayerManager.GetCurrency(CurrencyType.Coin) < Offer?.GetPrice();

    protected override void Begin()
    {
        base.Begin();
        FinishOn<PushElementEvent>(static evt => evt is { IsNew: true, Master.ElementID: EggElementID });
        FinishOn<PushLootOrbEvent>(static evt => evt.Entity.Info.Holds(EggElementID));
    }

    protected override bool IsWanted(ShopItem offer) => offer.Cfg.ID == EggID;
}
