using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.Config.Home;

/// <summary>Goods that the daily shop may draw for one of its places.</summary>
public sealed class TradeShopCfgLine(DataLine line) : ShopCfgLine(line), IBaseCfgLine<TradeShopCfgLine>
{
    public int ItemID { get; } = line.Get<int>("item");
    public int Weight { get; } = line.Get<int>("weight");

    /// <summary>In gems.</summary>
    public int Price { get; } = line.Get<int>("price");

    /// <summary>The place, 1 to 3; 4 is the locked one.</summary>
    public int Order { get; } = line.Get<int>("order");

    /// <summary>"from,below": the dragon power at which it can come.</summary>
    public string Power { get; } = line.Get<string>("power");

    public static TradeShopCfgLine Parse(DataLine line) => new(line);

    public bool ComesAt(int power) => MiscHelper.ParseArray(Power) is [var from, var to] && power >= from && power < to;
}
