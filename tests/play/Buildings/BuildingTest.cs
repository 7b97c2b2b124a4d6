/*
 * Gives building tests a lawn, tiles counted from its middle, and exact balances. The base class
 * has made Player by the time the constructor asks the stage for a lawn, and At relies on that
 * spot afterwards.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build;

namespace Tolvan.Play.Tests.Buildings;

/// <summary>An empty lawn to build on.</summary>
public abstract class BuildingTest : PlayTest
{
    private readonly Vector2Int _middle;

    protected BuildingTest() => _middle = Stage.Lawn(Player);

    protected static BuildSystem Buildings => Stage.World.BuildSys;

    protected static int Gems
    {
        get => PlayerManager.GetCurrency(CurrencyType.Gem);
        set => Own(CurrencyType.Gem, value);
    }

    protected static void Own(CurrencyType currency, int amount)
    {
        // Spends the whole balance first, so that the amount added next is the balance and not a
        // surplus.
        PlayerManager.CostCurrency(currency, PlayerManager.GetCurrency(currency));
        PlayerManager.AddCurrency(CurrencySourceType.Element, currency, amount);
    }

    protected Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);
}
