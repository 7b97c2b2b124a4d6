using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;

namespace Tolvan.Play;

public static partial class Stage
{
    private const int LongestTalk = 30;

    /// <summary>Every level of the table, or those that TOLVAN_LEVELS=5,7 names.</summary>
    public static IEnumerable<int> ChosenLevels() =>
        Environment.GetEnvironmentVariable("TOLVAN_LEVELS")?.Split(',').Select(int.Parse)
        ?? ConfigManager.Level.GetKeyList();

    /// <summary>On the level map, with the first so many levels won, without their stars and rewards.</summary>
    public static void LevelMap(TestPlayer player, int won = 0)
    {
        Leave(won);
        LevelManager.Info.CurrentLevelIndex = won;
        LevelManager.EnterLevelMap();
        player.Step(2);
    }

    /// <summary>The journey's last evening is over, so nobody is called home from the map of a whole way.</summary>
    public static void LightGreatLantern() =>
        PlayerManager.GetGuideData().GuideMap[(int)Lesson.GreatLantern] = GuideManager.GUIDE_FINISH_FLAG;

    /// <summary>In a level, for no energy, with those before it won. Its saved run goes on, if there is one.</summary>
    /// <param name="begin">False leaves the goal's dialog open.</param>
    public static void Level(TestPlayer player, int levelId, bool begin = true)
    {
        Leave(levelId - 1);
        LevelManager.Info.CurrentLevelIndex = LevelInfo.ID2Index(levelId);
        Record(levelId).AddPlayCount();
        Host.Preferences.Set(PlayerPrefsKey.LastRecord, 1);
        if (!LevelManager.EnterLevel(LevelInfo.ID2Index(levelId), LevelManager.GetLevelMapID(levelId)))
            throw new PlayException($"Level {levelId} can't be entered.");
        player.Step(2);
        if (begin)
            BeginLevel(player);
    }

    /// <summary>Past a talk, the goal's dialog and a challenge's countdown.</summary>
    public static void BeginLevel(TestPlayer player)
    {
        HearOut(player);
        var dialog = LevelManager.LevelController is ChallengeLevel ? "ChallengeLevelGoalUI" : "LevelGoalUI";
        player.Tap(dialog + "/Dialog/ConfirmButton");
        player.WaitUntil(() => !Widgets.IsShown(dialog) && !Widgets.IsShown("LevelCountDownUI"));
    }

    /// <summary>Line by line, to the end of a talk.</summary>
    public static void HearOut(TestPlayer player)
    {
        for (var lines = 0; !UIManager.IsClosed<TalkUI>(); lines++)
        {
            if (lines == LongestTalk)
                throw new PlayException("The talk doesn't end.");
            player.Tap(Hands.ScreenMiddle);
            player.Wait(0.4f);
        }
    }

    /// <summary>The star missions in these slots (1 to 3) are done, then the goal.</summary>
    public static void WinLevel(params int[] stars)
    {
        foreach (var slot in stars.Append(0))
            World.MissionSys.FillCollectCount(slot);
    }

    /// <summary>Made when it is missing.</summary>
    public static LevelMapItemInfo Record(int levelId) => LevelManager.MapInfo.GetOrAddItemInfo(levelId);

    private static void Leave(int won)
    {
        LevelManager.LeaveLevel(false);
        LevelManager.LeaveLevelMap();
        HomeManager.LeaveHome();
        for (var id = 1; id <= won; id++)
            Record(id).PassCount = Math.Max(Record(id).PassCount, (byte)1);
        LevelManager.Info.LatestLevelIndex = Math.Max(LevelManager.Info.LatestLevelIndex, won);
        if (won >= LevelManager.LevelCount)
            LightGreatLantern();
    }
}
