/*
 * Starts the managers of play on the first entry, ticks them while this state is current and shuts
 * them down when it is disposed. Each entry opens the interface and puts the player on the level
 * map or in the camp. Leaving closes these but keeps the managers, so a later entry skips
 * OnCreated. An exception during entry reaches GameStateManager, which drops the state and shows
 * the error.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Http;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.World;
using Server;

namespace OrvoGame.GameState.States;

/// <summary>The game is played. Its managers live as long as this state; their order matters.</summary>
public sealed class MainState() : BaseGameState(GameStateType.Main)
{
    public override void Tick(float deltaTime)
    {
        PlayerManager.Tick(deltaTime);
        WorldManager.Tick(deltaTime);
        HomeManager.Tick(deltaTime);
        LevelManager.Tick(deltaTime);
        GuideManager.Tick();
        PlayerStatusReport.Tick(deltaTime);
        ServerAnalyzeManager.Instance?.Tick();
    }

    /// <summary>
    /// If a step throws, the base class never marks the state as created: Dispose then skips
    /// OnDispose, and another entry would run the whole list again.
    /// </summary>
    protected override bool OnCreated()
    {
        Lang.SetZone(Lang.LangZone.EnUs);
        MiscHelper.LoadMaterial();
        HttpManager.Startup();
        PlayerManager.Startup();
        WorldManager.Startup();
        HomeManager.Startup();
        LevelManager.Startup();
        GuideManager.Startup();
        ItemOperateGuideManager.Startup();
        HeadUpGuideManager.Startup();
        PlayerStatusReport.Startup();
        ServerAnalyzeManager.Create();
        if (OrvoConfigure.HasDeveloperTools)
            OrvoManager.Attach<Hacker>();
        return true;
    }

    protected override void OnEnter()
    {
        PlayerManager.GetVersionInfo().RecordGameDay(); // first, since all days are counted from it
        SettingSystem.ApplySound();
        PlayerManager.NotificationSys.MuteNotification(!SettingSystem.IsOn(PlayerPrefsKey.KeyNotice));
        GameSDKManager.SetRewardAdTimeInterval();
        UIManager.OpenUI<CurrencyUI>();
        EnterRecordScene();
        UIManager.OpenUI<NavigationUI>();
        PlayerManager.OfflineSys.CheckOffline();
        PlayerManager.IAPSys.InitializeStoreListener(); // may save, which ends the time away
        ServerAnalyzeManager.Instance?.Send();
        PlayerManager.ArchiveSys.Rehearse();
        // Comes last, so it is reached only when nothing above has thrown, and it runs at every
        // entry.
        Host.Setup.AfterLoading?.Invoke();
    }

    protected override void OnExit()
    {
        GuideManager.StopCurrentGuide();
        LeaveRecordScene();
        UIManager.CloseUI<NavigationUI>();
        UIManager.CloseUI<CurrencyUI>();
    }

    /// <summary>
    /// The guides, started after the worlds, go down before them, and PlayerManager, started before
    /// the worlds, goes down after them.
    /// </summary>
    protected override void OnDispose()
    {
        if (OrvoConfigure.HasDeveloperTools)
            OrvoManager.Detach<Hacker>();
        HeadUpGuideManager.Shutdown();
        ItemOperateGuideManager.Shutdown();
        GuideManager.Shutdown();
        HttpManager.Shutdown();
        HomeManager.Shutdown();
        LevelManager.Shutdown();
        WorldManager.Shutdown();
        PlayerManager.Shutdown();
        ServerAnalyzeManager.Shutdown();
        TouchSystem.Cleanup();
    }

    /// <summary>Where the player was last. After a crash, the save may be from before the levels opened.</summary>
    private static void EnterRecordScene()
    {
        // All three must hold for the level map. A new player, or one whose levels are still
        // locked, starts in the camp even if the preference names the map.
        if (Host.Preferences.GetInt(PlayerPrefsKey.LastRecord) == Configure.Map.LAST_RECORD_LEVEL_MAP
            && !PlayerManager.ArchiveSys.IsNewPlayer
            && InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenLevel))
        {
            LevelManager.EnterLevelMap();
            Analyzer.ScrMap.ShowFrom("launch");
            return;
        }
        Analyzer.ScrCamp.ShowFrom("launch");
        HomeManager.EnterHome();
    }

    /// <summary>
    /// Leaves map, level and camp alike without asking which is open, since the player may have
    /// moved since entry.
    /// </summary>
    private static void LeaveRecordScene()
    {
        LevelManager.LeaveLevelMap();
        LevelManager.LeaveLevel(false);
        HomeManager.LeaveHome();
    }
}
