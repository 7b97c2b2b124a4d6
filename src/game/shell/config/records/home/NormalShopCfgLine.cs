using OrvoFramework.Game;
using OrvoGame.Player.Currency;

namespace OrvoGame.Config.Home;

/// <summary>Goods of the item shop.</summary>
public sealed class NormalShopCfgLine(DataLine line) : ShopCfgLine(line), IBaseCfgLine<NormalShopCfgLine>
{
    /// <summary>The world whose shop has it.</summary>
    public int Scene { get; } = line.Get<int>("scene");

    /// <summary>The tab, from 1.</summary>
    public int Type { get; } = line.Get<int>("type");

    /// <summary>1 wood, 2 coins, 3 gems.</summary>
    public int Currency { get; } = line.Get<int>("currency");

    /// <summary>Added to the price by each purchase, and for buildings by each that stands.</summary>
    public int PriceIncrease { get; } = line.Get<int>("price_increase");

    /// <summary>-1 for none.</summary>
    public int PriceCap { get; } = line.Get<int>("price_cap");

    /// <summary>Stars that it waits for; -1 when it is open from the start.</summary>
    public int UnlockStar { get; } = line.Get<int>("unlock_star");
    public int ItemID { get; } = line.Get<int>("item");

    /// <summary>What comes onto the map.</summary>
    public int ItemPutID { get; } = line.Get<int>("item_put");
    public int Price { get; } = line.Get<int>("price");
    public int Order { get; } = line.Get<int>("order");
    public bool IsShow { get; } = line.Get<bool>("is_show");

    /// <summary>Above 0 for goods that only the tutorial sells.</summary>
    public int GuideLimit { get; } = line.Get<int>("guide_limit");

    public override CurrencyType CurrencyType => (CurrencyType)(Currency - 1);

    public static NormalShopCfgLine Parse(DataLine line) => new(line);
}
