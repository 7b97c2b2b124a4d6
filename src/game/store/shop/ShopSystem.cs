using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Player.Shop;

/// <summary>What the item shop offers in the loaded world, at what price, and what the player can buy.</summary>
public sealed class ShopSystem : IDisposable
{
    /// <summary>The daily offers, then a tab for each type of the shop's table.</summary>
    public const int TabCount = 4;
    public const int BuildTab = 3;

    /// <summary>Whoever sees all that stars can open sees nothing but locks.</summary>
    private const int MostLocked = 8;

    private readonly List<NormalShopCfgLine> _allLines =
        [.. ConfigManager.NormalShop.GetLineList().Values.Where(static line => line.IsShow)];
    private readonly List<WorldBaseEntity> _purchased = [];
    private readonly ShopTrade _trade;
    private readonly BuildingPrices _buildingPrices;
    private readonly Subscriptions _events = new();
    private List<NormalShopCfgLine> _worldLines = [];
    private bool _showGuideItem;

    public ShopSystem()
    {
        _trade = new ShopTrade(ShopInfo);
        _buildingPrices = new BuildingPrices(ShopInfo);
        _events.On<PreLoadWorldEvent>(OnPreLoadWorld);
        _events.On<ActiveElementEvent>(_buildingPrices.OnActiveElement);
        CheckRefreshDaily();
        foreach (var line in _allLines)
            ShopInfo.ShopNormalItemInfoList.TryAdd(
                line.ID, new() { ID = line.ID, Balance = line.Num, Price = line.Price, Unlock = line.UnlockStar < 0 });
    }

    public ShopInfo ShopInfo { get; } = PlayerManager.GetShopInfo();

    /// <summary>The tab that the window opens on.</summary>
    public int TabIndex { get; set; } = ConfigManager.CoreData.initShopTabIndex;

    /// <summary>How far each tab is scrolled: 0 is its top, 1 its end.</summary>
    public float[] OffsetList { get; } = new float[TabCount];

    public void Dispose() => _events.Dispose();

    public void Tick(float deltaTime) => _trade.Tick(deltaTime);

    public void OnOffline(long seconds) => ShopInfo.Countdown -= seconds;

    /// <summary>True when the daily offers were drawn anew.</summary>
    public bool CheckRefreshDaily() => _trade.CheckRefresh();

    public bool IsDailyEnable() => WorldHelper.IsCampWorld() && InstructionDataManager.Instance.GetShopState(0);

    public void SetShopIndex(int index) => TabIndex = index;

    public void SetShowGuideItem(bool value) => _showGuideItem = value;

    /// <summary>Null for a line that isn't on offer.</summary>
    public ShopItemInfo? GetRecord(ShopCfgLine cfg) =>
        cfg is TradeShopCfgLine trade ? _trade.GetRecord(trade) : ShopInfo.GetNormalItemInfo(cfg.ID);

    public ShopItemStatus GetCfgStatus(ShopCfgLine? cfg) => cfg switch
    {
        NormalShopCfgLine line => GetNormalCfgStatus(line),
        TradeShopCfgLine line => _trade.GetStatus(line),
        _ => ShopItemStatus.Hide,
    };

    /// <summary>The secret offer only with the gems for it, also before its tap.</summary>
    public bool IsBuyable(ShopCfgLine line) => GetCfgStatus(line) switch
    {
        ShopItemStatus.TapToUnlock =>
            line is not TradeShopCfgLine || PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, GetRecord(line)!.Price),
        var status => status == ShopItemStatus.Available,
    };

    /// <summary>
    /// Index 0 is type 1. The open offers come in their order, then the next ones that stars will open.
    /// </summary>
    public List<NormalShopCfgLine> GetCurrentNormalItemCfgListByType(int index)
    {
        var offers = Offers(index + 1).ToLookup(line => GetNormalCfgStatus(line) == ShopItemStatus.Lock);
        return
        [
            .. offers[false].OrderBy(static line => line.Order),
            .. offers[true].OrderBy(static line => line.UnlockStar).Take(MostLocked),
        ];
    }

    /// <summary>Beyond any purse for a line that isn't sold.</summary>
    public int GetNormalItemPrice(int id) => ShopInfo.GetNormalItemInfo(id)?.Price ?? int.MaxValue;

    /// <summary>The stars that the line waits for.</summary>
    public int GetNormalItemUnlock(int id) => ConfigManager.NormalShop[id]!.UnlockStar;

    /// <summary>The question before a thing or a worker is bought.</summary>
    public string GetDesText(int id) => Lang.Get(TextId.AskBuy, WorldHelper.GetElementOrNpcName(id));

    public int GetShopCount() =>
        WorldHelper.IsWorld() ? (IsDailyEnable() ? ShopInfo.DailyItemCount : 0) + _worldLines.Count : 0;

    /// <summary>What the player could open, take or buy now.</summary>
    public int GetAllAvailableCount() =>
        WorldHelper.IsWorld() ? Enumerable.Range(0, TabCount).SelectMany(GetOpenLines).Count(IsBuyable) : 0;

    public int GetDailyAvailableCount() => GetOpenLines(0).Count(IsBuyable);

    public int GetNormalAvailableCountByType(int type) => GetOpenLines(type).Count(IsBuyable);

    /// <summary>The three offers of the day and the secret one.</summary>
    public IEnumerable<ShopCfgLine> GetDailyLines() => ShopInfo.ShopDailyItemInfoList.Append(ShopInfo.LockItemInfo)
        .Select(static record => ConfigManager.TradeShop[record?.ID ?? -1]).OfType<ShopCfgLine>();

    public void AddPurchasedItem(WorldBaseEntity? entity)
    {
        if (entity is not null)
            _purchased.Add(entity);
    }

    /// <summary>Lights up the small things and workers that were bought behind a window.</summary>
    public void PlayPurchasedItemsSfx()
    {
        foreach (var entity in _purchased)
            if (entity.GetTransform().Exists() && entity is not ElementMainEntity { Cfg.Size: not (1, 1) })
                MiscHelper.PlayShopNewItemSfx(entity);
        _purchased.Clear();
    }

    /// <summary>None while the tab is closed.</summary>
    private IEnumerable<ShopCfgLine> GetOpenLines(int tab) =>
        tab == 0 ? IsDailyEnable() ? GetDailyLines() : []
        : InstructionDataManager.Instance.GetShopState(tab) ? Offers(tab)
        : [];

    private IEnumerable<NormalShopCfgLine> Offers(int type) =>
        _worldLines.Where(line => line.Type == type && (line.GuideLimit < 1 || _showGuideItem) && !IsOwnedArea(line));

    /// <summary>The deed of an area that the player has, whichever way it was bought.</summary>
    private static bool IsOwnedArea(NormalShopCfgLine line) =>
        ConfigManager.Element[line.ItemID] is { Kind: ElementKind.UnlockFog } deed
        && HomeManager.IsPaidFogChunk(int.Parse(deed.Params));

    private ShopItemStatus GetNormalCfgStatus(NormalShopCfgLine line) => ShopInfo.GetNormalItemInfo(line.ID) switch
    {
        null => ShopItemStatus.Hide,
        _ when HomeManager.GetStarCount() < line.UnlockStar => ShopItemStatus.Lock,
        { Unlock: false } when line.UnlockStar > 0 => ShopItemStatus.TapToUnlock,
        var record => record.GetSaleStatus(line.CurrencyType),
    };

    private void OnPreLoadWorld(PreLoadWorldEvent evt)
    {
        var world = WorldManager.GetCurrentWorldIndex();
        _worldLines = _allLines.FindAll(line => line.Scene == world);
        _buildingPrices.Begin(_worldLines.FindAll(static line => line.Type == BuildTab));
    }
}
