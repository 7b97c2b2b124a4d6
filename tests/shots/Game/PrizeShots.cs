/*
 * Wins levels and shows the prizes, then the chests that stars and victories fill. Win does the
 * shared part: it enters a level, scores, wins with the given stars and returns once the victory
 * window is up. The chest methods instead set their state on the chest systems and open the level
 * map.
 */
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class PrizeShots : GameShots
{
    private static LevelChestUnlockInfo Chests => LevelManager.Info.GetLevelChestUnlockInfo();

    public void LevelVictoryUI()
    {
        Win(25, "LevelVictoryUI", 1, 2, 3);
        // Counted from the window's appearance, the pictures fall at 0.6, 1.55 and 4.05 seconds.
        Player.Wait(0.6f);
        Snap("first");
        Player.Wait(0.95f);
        Snap("third");
        Player.Wait(2.5f);
    }

    public void ChallengeVictoryUI()
    {
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 100);
        Win(8, "ChallengeVictoryUI");
        Player.Wait(2);
        Snap("single");
        Open("ChallengeVictoryUI/Dialog/Buttons/DoubleButton");
    }

    /// <summary>The last round's prize can be an egg.</summary>
    public void ChallengeEgg()
    {
        // Two passes are on record before the level starts, so this win is the third.
        Stage.Record(37).PassCount = 2;
        Win(37, "ChallengeVictoryUI");
        Player.Wait(2);
    }

    public void LevelRewardUI()
    {
        Win(5, "LevelVictoryUI", 1, 3);
        Open("LevelVictoryUI/Dialog/ConfirmButton");
        Player.Wait(0.5f);
        Snap("offer");
        Open("LevelRewardItem_0");
        Open("LevelRewardItem_2");
        Snap("chosen");
        Open("LevelRewardUI/ConfirmButton");
        Player.Wait(0.1f);
        Snap("stars");
        Player.Wait(0.55f);
    }

    public void GuideLevelRewardUI()
    {
        Win(3, "LevelVictoryUI");
        Open("LevelVictoryUI/Dialog/ConfirmButton");
        Open("LevelRewardItem_0");
    }

    public void LevelChestUI()
    {
        foreach (var box in (int[])[1, 2, 3])
            Chests.AddLevelChestItem(new LevelChestItemInfo { BoxID = box });
        // The three chests get three states: item 0 has its status set outright, item 1 goes
        // through UnLock, item 2 stays as it was added. The tick of 7000 seconds comes after
        // UnLock, so that it reaches a chest already under way.
        Chests.Items[0].Status = LevelChestStatus.UnLock;
        Chests.Items[1].UnLock();
        Chests.TickSec(7000);
        PlayerManager.StarChestSys.AddStar(6);
        Stage.LevelMap(Player, 6);
        Player.Wait(1);
        Snap("entrances");
        Open("LevelChestEntranceUI/Content");
        Snap("full");
        // Tapped without Open, whose 0.7 seconds would overshoot the picture wanted after 0.35.
        Player.Tap("MyLevelChestItem0/ChestGraphic/ConfirmButton");
        Player.Wait(0.35f);
        Snap("collected");
        Player.Wait(1.5f);
        Open("MyLevelChestItem1/ChestGraphic/BuyButton");
    }

    public void StarChestUI()
    {
        PlayerManager.StarChestSys.AddStar(3);
        Stage.LevelMap(Player, 7);
        // Written before the chest window opens, with bits 0 and 2 set.
        Stage.Record(4).MissionHistory = 0b101;
        Open("StarChestEntranceUI/Content");
        Snap("new");
        Player.Tap("StarChestUI/Dialog/CloseButton");
        Stage.LevelMap(Player, LevelManager.LevelCount);
        Open("StarChestEntranceUI/Content");
    }

    private void Win(int levelId, string window, params int[] stars)
    {
        Stage.Level(Player, levelId);
        Stage.World.AddPoint(2480, null);
        Stage.WinLevel(stars);
        // Waiting for the window itself, not for a fixed time, lets callers time their pictures
        // from its appearance.
        Player.WaitUntil(() => Widgets.IsShown(window));
    }

    private void Open(string button)
    {
        Player.Tap(button);
        Player.Wait(0.7f);
    }
}
