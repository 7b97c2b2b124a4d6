using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;
using OrvoGame.UI.Shop;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Spends what the stores hold: on room first, then on houses, plants, eggs and hampers.</summary>
internal sealed class Shopping(Controls controls)
{
    private const int MostPurchases = 10;
    private const int SavedGems = 100;

    private static readonly string[] Tabs = ["DailyUI", "NpcUI", "TreasureUI", "BuildUI"];

    private static ShopSystem Shop => PlayerManager.ShopSys;

    public bool Buy(Turn turn)
    {
        if (Choose(turn) is null || !controls.Tap(Sight.Bar("NavShop")))
            return false;
        for (var i = 0; i < MostPurchases && Choose(turn with { Map = new Glance() }) is { } offer; i++)
            if (!Buy(offer))
                return false;
        return controls.Tap("ShopUI/Content/TitlePanel/CloseButton");
    }

    private static NormalShopCfgLine? Choose(Turn turn)
    {
        if (Stocking.IsCrowded(turn))
            return null;
        var offers = Enumerable.Range(1, Tabs.Length - 1).Where(InstructionDataManager.Instance.GetShopState)
            .SelectMany(static tab => Shop.GetCurrentNormalItemCfgListByType(tab - 1))
            .Where(static offer => Shop.GetCfgStatus(offer) != ShopItemStatus.Lock).ToList();
        var egg = offers.Where(static offer => ConfigManager.Element[offer.ItemID]!.Kind == ElementKind.Egg)
            .MinBy(offer => (5 - Count(turn, offer.ItemID) % 5) * Price(offer));
        return offers.Where(offer => IsWanted(turn, offer)).Reverse().Append(egg).FirstOrDefault(static offer =>
            offer is not null && PlayerManager.CheckCurrencyEnough(offer.CurrencyType, Price(offer)));
    }

    private static bool IsWanted(Turn turn, NormalShopCfgLine offer)
    {
        var goods = ConfigManager.Element[offer.ItemID]!;
        if (offer.Type == ShopSystem.BuildTab
            && (turn.Map.Awake.Exists(static thing => thing.Kind == ElementKind.BuildSite)
                || MiscHelper.FindRoomInView(goods.Size) is null))
            return false;
        var purse = PlayerManager.GetCurrency(offer.CurrencyType);
        return goods.Kind switch
        {
            ElementKind.BuildCoin => IsTight(CurrencyType.Coin) || turn.Wishes.IsUseful(goods.ID),
            ElementKind.BuildWood => IsTight(CurrencyType.Wood)
                && PlayerManager.GetCurrencyLimit(CurrencyType.Wood) < WoodToSave(),
            ElementKind.BuildHouse => Repairing.Lighthouse?.HasAllNeeds() != true || IsTight(CurrencyType.Wood),
            ElementKind.Box => purse >= SavedGems + Price(offer),
            ElementKind.Normal => Count(turn, goods.ID) % 5 >= 3,
            _ => false,
        };
    }

    private static bool IsTight(CurrencyType currency) =>
        PlayerManager.GetCurrencyCapacity(currency) < PlayerManager.GetCurrencyLimit(currency) / 10;

    /// <summary>For the next repair, or the next house.</summary>
    private static int WoodToSave() => Shop.GetCurrentNormalItemCfgListByType(ShopSystem.BuildTab - 1)
        .Where(static offer => offer.CurrencyType == CurrencyType.Wood).Select(Price)
        .Append(Repairing.Lighthouse?.Row.Cost ?? 0).Max();

    private static int Price(NormalShopCfgLine offer) => Shop.GetNormalItemPrice(offer.ID);

    private static int Count(Turn turn, int id) => turn.Map.Awake.Count(thing => thing.ElementID == id);

    /// <summary>The first tap on a new offer only unlocks it.</summary>
    private bool Buy(NormalShopCfgLine offer)
    {
        var tab = $"ShopUI/Content/{Tabs[offer.Type]}";
        return (Shop.TabIndex == offer.Type || controls.Tap($"{tab}/TitleButton"))
            && controls.TapInList($"{tab}/ContentUI/Viewport", () => Widgets.Find($"ShopItem_{offer.ID}/Content"))
            && (offer.CurrencyType != CurrencyType.Gem || controls.Confirm());
    }
}
