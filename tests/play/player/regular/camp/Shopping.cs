/*
 * Buys in the shop until nothing more is wanted and affordable, or the limit of purchases is
 * reached. Choose lines up the offers, keeps the first for each currency and returns one that can
 * be paid. IsWanted judges an offer by the kind of its goods, and RepairPrice and WoodToSave tie
 * the wood to the lighthouse. Buy asks Choose again with a new Glance before each purchase, since
 * the last one has changed both the stores and the room.
 */
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>Spends what the stores hold: on room first, then on houses, hampers, plants and eggs.</summary>
internal sealed class Shopping(Visit visit)
{
    private const int MostPurchases = 10;
    /// <summary>
    /// Has to be left over when a box is bought: at a price of 30 the store must hold 70.
    /// </summary>
    private const int SavedGems = 40;

    private readonly ShopRound _round = new(visit);

    private static ShopSystem Shop => PlayerManager.ShopSys;

    /// <summary>0 unless wood is all that the lighthouse still lacks.</summary>
    private static int RepairPrice => Repairing.Lighthouse is { } item && item.HasAllNeeds() ? item.Row.Cost : 0;

    public bool Buy(Turn turn)
    {
        // Choosing once before the shop opens spares the taps when there is nothing to buy.
        if (Sight.Bar("NavShop") is null || Choose(turn) is null)
            return false;
        for (var i = 0; i < MostPurchases && Choose(turn with { Map = new Glance() }) is { } offer; i++)
        {
            visit.Tap(_round.Reach(offer.Type, offer.ID));
            // Only a purchase with gems has a question to answer.
            if (offer.CurrencyType == CurrencyType.Gem)
                visit.Tap(Errand.Yes);
        }

        visit.Tap("ShopUI/Content/TitlePanel/CloseButton");
        return true;
    }

    /// <summary>Of each currency the first wish is saved up for.</summary>
    private static NormalShopCfgLine? Choose(Turn turn)
    {
        if (Stocking.IsCrowded(turn))
            return null;
        // What costs more than the store can hold is left out: it could never be paid, and would
        // hold up the other offers of its currency.
        var offers = ShopRound.Cards.Where(static offer => Shop.GetCfgStatus(offer) != ShopItemStatus.Lock
            && Price(offer) <= PlayerManager.GetCurrencyLimit(offer.CurrencyType)).ToList();
        // Orders eggs by what a full five still costs: at a price of 10, with 3 in the camp it is
        // (5 - 3) * 10 = 20, with none or 5 it is 50.
        var eggs = offers.Where(static offer => ConfigManager.Element[offer.ItemID]!.Kind == ElementKind.Egg)
            .OrderBy(offer => (5 - Count(turn, offer.ItemID) % 5) * Price(offer));
        // The last cards go first, and eggs only after all other wishes. DistinctBy has to come
        // before the check of the store: the other way round, a cheaper offer would eat up what is
        // being saved.
        return offers.Where(offer => IsWanted(turn, offer)).Reverse().Concat(eggs)
            .DistinctBy(static offer => offer.CurrencyType)
            .FirstOrDefault(static offer => PlayerManager.CheckCurrencyEnough(offer.CurrencyType, Price(offer)));
    }

    private static bool IsWanted(Turn turn, NormalShopCfgLine offer)
    {
        var goods = ConfigManager.Element[offer.ItemID]!;
        // A building waits until no other site is open and there is a spot in view for its size.
        if (offer.Type == ShopSystem.BuildTab
            && (turn.Map.Awake.Exists(static thing => thing.Kind == ElementKind.BuildSite)
                || MiscHelper.FindRoomInView(goods.Size) is null))
            return false;
        // Plants for wood are bought only from a full store. Others are bought to complete a five:
        // 8 in the camp leave 3 over, so yes; 10 leave none, so no.
        return goods.Kind switch
        {
            ElementKind.BuildCoin => Goods.IsFull(CurrencyType.Coin) || turn.Wishes.IsUseful(goods.ID),
            ElementKind.BuildWood => PlayerManager.GetCurrencyLimit(CurrencyType.Wood) < WoodToSave(),
            ElementKind.BuildHouse => (!HasTheBest(turn, goods.ID) || turn.Wishes.Has(MissionType.GetRes))
                && (RepairPrice == 0 || RepairPrice > PlayerManager.GetCurrencyLimit(CurrencyType.Wood)),
            ElementKind.Box => PlayerManager.CheckCurrencyEnough(offer.CurrencyType, SavedGems + Price(offer)),
            ElementKind.Normal when offer.CurrencyType == CurrencyType.Wood => Goods.IsFull(CurrencyType.Wood),
            ElementKind.Normal => Count(turn, goods.ID) % 5 >= 3,
            _ => false,
        };
    }

    private static bool HasTheBest(Turn turn, int id) => Count(turn, Recipes.Chain(id).Last()) > 0;

    /// <summary>For the next repair, or the next house.</summary>
    private static int WoodToSave() => ShopRound.Cards
        .Where(static offer => offer.CurrencyType == CurrencyType.Wood).Select(Price)
        .Append(RepairPrice).Max();

    private static int Price(NormalShopCfgLine offer) => Shop.GetNormalItemPrice(offer.ID);

    private static int Count(Turn turn, int id) => turn.Map.Awake.Count(thing => thing.ElementID == id);
}
