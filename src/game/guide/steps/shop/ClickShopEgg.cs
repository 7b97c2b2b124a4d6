using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>Recommends an egg. Any other will do, and the player may look around or leave without one.</summary>
public sealed class ClickShopEgg : ShopOfferStep
{
    private const int EggID = 101;

    /// <summary>It waits for its turn like the others, and then holds nothing back.</summary>
    public override bool TakesScreen => !IsGuiding;

    protected override bool IsNeedless => PlayerManager.GetCurrency(CurrencyType.Coin) < Offer?.GetPrice();

    protected override bool IsLost => UIManager.IsClosed<ShopUI>() || Offer is null;

    protected override bool HoldsPresses => false;

    protected override void Begin()
    {
        base.Begin();
        FinishOn<PushElementEvent>(static evt => evt is { IsNew: true, Master.Kind: ElementKind.Egg });
        FinishOn<PushLootOrbEvent>(static evt => evt.Entity.Info.ItemList.Exists(static item => IsEgg(item.ID)));
    }

    protected override bool IsWanted(ShopItem offer) => offer.Cfg.ID == EggID;

    private static bool IsEgg(int id) => ConfigManager.Element[id]?.Kind == ElementKind.Egg;
}
