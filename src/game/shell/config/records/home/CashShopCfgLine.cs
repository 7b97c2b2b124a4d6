using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>Goods for real money. No table of them is loaded: the store has its own.</summary>
public sealed class CashShopCfgLine(DataLine line) : ShopCfgLine(line), IBaseCfgLine<CashShopCfgLine>
{
    public int Type { get; } = line.Get<int>("type");
    public int Gem { get; } = line.Get<int>("gem");
    public int Day { get; } = line.Get<int>("day");
    public string Content { get; } = line.Get<string>("content");
    public string Des { get; } = line.Get<string>("des");
    public string Price { get; } = line.Get<string>("price");

    public static CashShopCfgLine Parse(DataLine line) => new(line);
}
