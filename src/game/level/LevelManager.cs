/*
 * Moves the player between the level map and a running level, and drives the clocks of the level
 * and the chests. EnterLevel leaves any running level, builds a controller on the saved or a new
 * world, and opens the map if that fails. It doesn't close the map itself, so LeaveLevelMap has to
 * come first, as in LevelEntry.Enter. _isOnLevelMap makes repeated calls to enter or leave the map
 * harmless.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI.Level;
using OrvoGame.World;

namespace OrvoGame.Level;

/// <summary>The way into and out of levels and their map. At most one of the two is shown.</summary>
public static partial class LevelManager
{
    private static readonly Metronome Second = new();
    /// <summary>
    /// Held in memory only: Startup drops it, and EnterLevelMap clears it once the windows have had
    /// it.
    /// </summary>
    private static SweepRewardInfo? _displaySweepReward;
    private static bool _isOnLevelMap;

    public enum LevelType : byte
    {
        None,
        Common,
        Challenge,
    }

    /// <summary>Of the level that is being played.</summary>
    public static LevelController? LevelController { get; private set; }

    public static bool Startup()
    {
        _displaySweepReward = null;
        _isOnLevelMap = false;
        Second.Restart();
        return true;
    }

    public static void Shutdown() => LeaveLevel(false);

    public static void Tick(float deltaTime)
    {
        LevelController?.Tick(deltaTime);
        // Chests count on while no level is running, since this doesn't depend on LevelController.
        if (Second.Tick(deltaTime))
            TickSec(1);
    }

    /// <summary>
    /// An absence too long for an int is cut to int.MaxValue instead of wrapping: 3,000,000,000
    /// seconds count as 2,147,483,647.
    /// </summary>
    public static void OnOffline(long seconds) => TickSec(int.CreateSaturating(seconds));

    /// <summary>
    /// Goes on with the saved run when it is on this map, else begins anew. False when the level can't be played: the
    /// player is on the level map then, and the saved run is kept.
    /// </summary>
    public static bool EnterLevel(int levelIndex, int mapID)
    {
        LeaveLevel(false);
        var isSameMap = mapID == Info.CurrentWordInfo.WorldIndex;
        var world = isSameMap ? Info.CurrentWordInfo : new WorldInfo();
        Analyzer.BugTrack160Level.CreateLevelController();
        LevelController = CreateController(levelIndex, mapID, world);
        // Covers both a controller that couldn't be created and one whose Enter answered false.
        if (LevelController?.Enter() != true)
        {
            LevelController = null;
            EnterLevelMap();
            return false;
        }
        // Only now does a new world replace the saved one; storing it before Enter would lose the
        // saved run on failure.
        Info.CurrentWordInfo = world;
        // A run that goes on skips this reset of the shop.
        if (!isSameMap)
        {
            ShopDataHandler.ResetShopItemInfosBySceneID(mapID);
            PlayerManager.ShopSys.SetShowGuideItem(false);
        }
        EventManager.SendGuarded(new LevelEnterEvent(LevelInfo.Index2ID(levelIndex)));
        return true;
    }

    public static void LeaveLevel(bool openLevelMap)
    {
        try
        {
            LevelController?.Exit();
        }
        finally
        {
            // Dropped even when Exit throws, so Tick can't go on with a level that is half closed.
            // The exception still reaches the caller, and the map isn't opened then.
            LevelController = null;
        }

        if (openLevelMap)
            EnterLevelMap();
    }

    public static void EnterLevelMap()
    {
        if (_isOnLevelMap)
            return;
        _isOnLevelMap = true;
        GameSDKManager.SetUserProperty(Analyzer.GameProperties.SCENE, "Map");
        Analyzer.Scene = "Map";
        UIManager.OpenUI<LevelMapUI>([_displaySweepReward]);
        UIManager.OpenUI<LevelChestEntranceUI>();
        if (InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenStarChestEntry)
            || Info.LatestLevelIndex >= Configure.Level.NO_STAR_LEVEL_COUNT)
            UIManager.OpenUI<StarChestEntranceUI>(_displaySweepReward is not null);
        // Cleared after both windows above have read it, so the next opening doesn't tell of it
        // again.
        _displaySweepReward = null;
        Host.Preferences.Set(PlayerPrefsKey.LastRecord, Configure.Map.LAST_RECORD_LEVEL_MAP);
        HomeManager.NewsSys.TryOpenRate();
        Analyzer.ScrMap.Show(GetLastLevelId(), Info.GetLevelChestUnlockInfo().GetLevelChestValidCount());
        // DueReward is part of the save, so a reward not taken before a quit is offered again
        // here.
        LevelWin.OfferReward();
    }

    public static void LeaveLevelMap()
    {
        if (!_isOnLevelMap)
            return;
        _isOnLevelMap = false;
        UIManager.CloseUI<StarChestEntranceUI>();
        UIManager.CloseUI<LevelChestEntranceUI>();
        UIManager.CloseUI<LevelMapUI>();
    }

    /// <summary>For the level map to tell of, the next time it opens.</summary>
    public static void SetDisplaySweepReward(int level, int winCount, int rewardItemID) =>
        _displaySweepReward = new SweepRewardInfo(level, winCount, rewardItemID);

    /// <summary>The saved run is given up.</summary>
    public static void ResetLevel()
    {
        // Clears the run's time, bought time and missions; passes, best results and earned stars
        // stay.
        GetCurrentMapItemInfo()?.ResetLevel();
        Info.ResetCurrent();
    }

    /// <summary>How many chests can be opened.</summary>
    public static int AnyStateIsReady() => WorldHelper.IsWorld()
        ? Info.GetLevelChestUnlockInfo().GetUnlockedCount() + (PlayerManager.StarChestSys.IsCanClaim() ? 1 : 0)
        : 0;

    private static void TickSec(int seconds)
    {
        // At most one event is sent for each call, whether it covers one second or a long absence.
        if (Info.GetLevelChestUnlockInfo().TickSec(seconds))
            EventManager.SendGuarded<LevelChestReadyEvent>();
    }

    private static LevelController? CreateController(int levelIndex, int mapID, WorldInfo world)
    {
        var levelID = LevelInfo.Index2ID(levelIndex);
        // A level without a record is refused as well as a finished challenge, so the record must
        // be added before EnterLevel, as LevelEntry.Enter does.
        if (GetMapItemInfoByLevelID(levelID) is not { ChallengeFinish: false })
            return null;
        return GetLevelCfgByID(levelID) switch
        {
            CommonALevelCfgLine => new NormalLevel(levelIndex, mapID, world),
            ChallengeALevelCfgLine => new ChallengeLevel(levelIndex, mapID, world),
            _ => null,
        };
    }
}
