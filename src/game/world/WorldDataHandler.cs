using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;

namespace OrvoGame.DataHandler.World;

/// <summary>What gems buy on the map. Each says whether it was paid.</summary>
public static class WorldDataHandler
{
    /// <summary>Pays for a jar and sets its element free.</summary>
    public static bool UnlockJar(int elementID, int price, Vector2Int position, Vector2 beginPos)
    {
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, price))
            return false;
        Analyzer.ActGemCost.UnlockJar(price, elementID);
        WorldManager.GetWorld()!.GetElementLayer()
            .PushElement(elementID, position, true, true, beginPos)?.Actor.Quiver();
        return true;
    }

    /// <summary>Pays for waking a house; the caller wakes it.</summary>
    public static bool QuickSleep(int price, int remainTime)
    {
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, price))
            return false;
        Analyzer.ActGemCost.RestoreNpc(price, remainTime);
        return true;
    }
}
