/*
 * Takes pictures of the level map, of the details of single levels and of the windows about
 * energy. Travel invents a player who has won a given number of levels, and Open uses it to reach
 * the details of one level. TapEnergy spends energy first, because the amount left decides what
 * the tap on the energy bar shows.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.UI.Level;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class LevelMapShots : GameShots
{
    public void LevelMapUI()
    {
        Player.Tap("NavLevel");
        Player.Wait(1);
        Snap("new");
        Travel(12);
        Snap("far");
        Player.Tap("LevelSceneItem_13/Content/ClickArea");
        Player.Wait(0.4f);
        Snap("mist");
        foreach (var level in (int[])[7, 3, 23])
        {
            UIManager.FindUI<LevelMapUI>()!.SetViewToLevel(level);
            Player.Step(2);
            Snap($"at{level}");
        }
    }

    public void FarIsles()
    {
        Travel(LevelManager.LevelCount);
        for (var level = Configure.Level.HOME_LEVEL_COUNT; level < LevelManager.LevelCount; level++)
        {
            // Skips every level in the same region as the one before, which leaves one picture for
            // the start of each region.
            if (new LevelEntry(level).Region == new LevelEntry(level - 1).Region)
                continue;
            UIManager.FindUI<LevelMapUI>()!.SetViewToLevel(level + 1);
            Player.Step(2);
            Snap($"{level + 1}");
        }
    }

    public void GuideLevelDetailUI() => Open(0);

    public void LevelDetailUI() => Open(10);

    public void ChallengeDetailUI()
    {
        Open(7);
        Snap("finished");
        // Closes the details of level 7 before Open travels again and taps another level.
        Player.Type(Key.Escape);
        Open(12);
    }

    public void UserPowerFullUI() => TapEnergy(spent: 0);

    public void GetUserPowerUI()
    {
        Player.OfferAds();
        TapEnergy(spent: 18);
    }

    public void ReturnCampUI()
    {
        TapEnergy(spent: 30);
        Snap("before");
        Player.Tap("GetUserPowerUI/Dialog/CloseButton");
        Player.Wait(1);
    }

    private void Travel(int won)
    {
        // The map is left before the records are written and entered again after them, so that it
        // is built from the new records.
        LevelManager.LeaveLevelMap();
        Stage.LightGreatLantern();
        for (var id = 1; id <= won + 1; id++)
        {
            // Records go one past the levels won: 12 gives ids 1 to 13. Shifting 7 by id % 3
            // varies the missions: id 3 has 7, id 4 has 3, id 5 has 1. Level 8 alone has three
            // passes.
            LevelManager.MapInfo.LevelMapItemInfos[id] = new LevelMapItemInfo
            {
                ID = id, PassCount = (byte)(id == 8 ? 3 : 1), MissionHistory = (byte)(7 >> (id % 3)), BestScore = 2480,
                BestTime = [142, 0, 0],
            };
        }

        (LevelManager.Info.CurrentLevelIndex, LevelManager.Info.LatestLevelIndex) = (won - 1, won);
        HomeManager.CostUserPower(7);
        HomeManager.LeaveHome();
        LevelManager.EnterLevelMap();
        Player.Wait(1);
    }

    private void Open(int level)
    {
        Travel(12);
        // Brings the level into view first, so that its item can be tapped.
        UIManager.FindUI<LevelMapUI>()!.SetViewToLevel(level);
        Player.Tap($"LevelSceneItem_{level}/Content/ClickArea");
        Player.Wait(1);
    }

    private void TapEnergy(int spent)
    {
        // Must come before the taps: nothing spent leads to the window for full energy, 18 or 30
        // to the one that offers more.
        HomeManager.CostUserPower(spent);
        Player.Tap("NavLevel");
        Player.Tap("PowerTip/BgImage");
        Player.Wait(1);
    }
}
