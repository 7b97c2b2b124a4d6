/*
 * Handles purchases with gems and the collecting of level chests. Each purchase checks that there
 * is something to buy before CostCurrency takes the gems, and changes the game only after that has
 * succeeded. A chest moves to UnLock by payment here, and CollectLevelChest turns that state into
 * an orb.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler.Level;

/// <summary>What is bought around levels, and their chests. Too few gems change nothing.</summary>
public static class LevelDataHandler
{
    public static bool AddChallengeTime(ChallengeLevel challengeLevel, int price)
    {
        // IsOver is tested first, so a challenge that has ended costs no gems.
        if (challengeLevel.IsOver || !PlayerManager.CostCurrency(CurrencyType.Gem, price))
            return false;
        var seconds = ConfigManager.CoreData.addLevelTime;
        challengeLevel.Record.AddBuyTimeCount();
        challengeLevel.AddTime(seconds);
        Analyzer.ActGemCost.PurchaseChallengeTime(price, seconds);
        EventManager.SendGuarded<ChallengeAddTimeEvent>();
        return true;
    }

    /// <summary>Up to the limit; false when nothing is missing.</summary>
    public static bool BuyUserPowersByGem()
    {
        // Read before the refill, so the report gets the amount bought.
        var (missing, cost) = (HomeManager.GetUserPowerInfo().Missing, HomeManager.GetUserPowerInfo().RefillPrice);
        if (missing == 0 || !PlayerManager.CostCurrency(CurrencyType.Gem, cost))
            return false;
        HomeManager.AddUserPower(missing);
        Analyzer.ActGemCost.Restore_User(cost, missing);
        return true;
    }

    public static void UnlockLevelChestByGem(LevelChestItemInfo chest)
    {
        if (chest.Status is LevelChestStatus.UnLock or LevelChestStatus.Idle
            || !PlayerManager.CostCurrency(CurrencyType.Gem, chest.GetUnLockChestPrice()))
            return;
        chest.UnLock();
        chest.Status = LevelChestStatus.UnLock;
    }

    public static void CollectLevelChest(LevelChestItemInfo chest)
    {
        if (chest.Status != LevelChestStatus.UnLock)
            return;
        // Set before the orb is pushed, so a second call stops at the check above. A BoxID without
        // a row still uses up the chest.
        chest.Status = LevelChestStatus.Idle;
        if (ConfigManager.LevelChest[chest.BoxID] is { } row)
            HomeManager.PushOrb(row.ElementID, 1, TextId.LevelTreasure, LootOrbQuality.Level2, true);
    }
}
