/*
 * Reads the columns that the kinds of goods share; the currency is gems unless a subclass
 * overrides it.
 */
using OrvoFramework.Game;
using OrvoGame.Player.Currency;

namespace OrvoGame.Config.Home;

public abstract class ShopCfgLine(DataLine line)
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>How many are in stock.</summary>
    public int Num { get; } = line.Get<int>("num");

    public virtual CurrencyType CurrencyType => CurrencyType.Gem;
}
