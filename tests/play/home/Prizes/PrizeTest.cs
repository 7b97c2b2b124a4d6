/*
 * Gives the prize tests a common start on the level map, shortcuts to the chests, gems and orbs,
 * and the steps they share. The constructor builds the map after PlayTest has set up Player, so a
 * derived test can begin at once. The static properties read the managers on each use and
 * therefore stay valid after a restart, while a list taken from SentHome is a snapshot.
 */
using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Prizes;

/// <summary>A player on the level map, whose camp holds no orbs yet.</summary>
public abstract class PrizeTest : PlayTest
{
    /// <summary>
    /// Ids as they appear in SentHome. They differ from BoxID: a chest with BoxID 2, for example,
    /// arrives as Hamper.
    /// </summary>
    protected const int Punnet = 3000101;
    protected const int Basket = 3000201;
    protected const int Hamper = 3000301;

    protected PrizeTest() => Stage.LevelMap(Player);

    protected static LevelChestUnlockInfo Chests => LevelManager.Info.GetLevelChestUnlockInfo();

    /// <summary>The id of everything that waits in the camp's orbs.</summary>
    protected static List<int> SentHome => [.. HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList
        .SelectMany(static orb => orb.ItemList).Select(static item => item.ID)];

    protected static int Gems
    {
        get => PlayerManager.GetCurrency(CurrencyType.Gem);
        set
        {
            // The balance is emptied before the new amount is added, so the result does not depend
            // on what was there: from 14 to 15 costs 14 and adds 15.
            PlayerManager.CostCurrency(CurrencyType.Gem, Gems);
            PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, value);
        }
    }

    /// <summary>
    /// Chests fill the slots in the order given and start locked.
    /// </summary>
    protected static void GiveChests(params int[] boxes)
    {
        foreach (var box in boxes)
            Chests.AddLevelChestItem(new LevelChestItemInfo { BoxID = box });
    }

    /// <summary>Up to the victory screen.</summary>
    protected void Win(int levelId, params int[] stars)
    {
        // No stars means a win without missions done. Ordinary levels and challenges end on
        // different screens, so either one ends the wait.
        Stage.Level(Player, levelId);
        Stage.WinLevel(stars);
        Player.WaitUntil(static () => Widgets.IsShown("LevelVictoryUI") || Widgets.IsShown("ChallengeVictoryUI"));
    }

    /// <summary>And waits for what comes of it.</summary>
    protected void Press(string button)
    {
        Player.Tap(button);
        Player.Wait(0.6f);
    }

    protected void Back()
    {
        Player.Type(Key.Escape);
        Player.Wait(0.6f);
    }

    /// <summary>
    /// Being back means more than seeing the map: no level runs, no reward is still owed and no
    /// passing dialog is open.
    /// </summary>
    protected static void AssertOnMap()
    {
        Assert.Null(LevelManager.LevelController);
        Assert.Null(LevelManager.Info.DueReward);
        Assert.True(Widgets.IsShown("LevelChestEntranceUI"));
        Assert.Null(UIManager.FindNotPermanentUi());
    }
}
