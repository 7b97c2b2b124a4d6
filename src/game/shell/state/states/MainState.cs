using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;

namespace OrvoGame.GameState.States;

/// <summary>The game is played. Its managers live as long as this state, and depend on each other in this order.</summary>
public sealed class MainState() : BaseGameState(GameStateType.Main)
{
    public override void Tick(float deltaTime)
    {
        // LATER player: PlayerManager.Tick(deltaTime)
        // LATER worlds: WorldManager.Tick(deltaTime)
        // LATER camp: HomeManager.Tick(deltaTime)
        // LATER levels: LevelManager.Tick(deltaTime)
        UTCTimeManager.Tick(deltaTime);
        // LATER status upload: ServerAnalyzeManager.Instance.Tick()
    }

    protected override bool OnCreated()
    {
        Lang.SetZone(Lang.LangZone.EnUs);
        MiscHelper.LoadMaterial();
        // LATER A/B tests: DataABTestManager.Startup()
        // LATER game server: HttpManager.Startup()
        // LATER player: PlayerManager.Startup()
        // LATER worlds: WorldManager.Startup()
        // LATER camp: HomeManager.Startup()
        // LATER levels: LevelManager.Startup()
        // LATER guide: GuideManager.Startup(), ItemOperateGuideManager.Startup(), HeadUpGuideManager.Startup()
        // LATER purchases: PlayerManager.IAPSys.InitializeStoreListener()
        // LATER status upload: ServerAnalyzeManager.Create()
        // LATER cheat panel: in development builds OrvoManager.Attach<Hacker>()
        return true;
    }

    protected override void OnEnter()
    {
        SoundSettings.Apply();
        // LATER notifications: PlayerManager.NotificationSys.MuteNotification() when "setting_notice" is 0
        GameSDKManager.SetRewardAdTimeInterval();
        // LATER currency bar: UIManager.OpenUI<CurrencyUI>()
        EnterRecordScene();
        // LATER navigation bar: UIManager.OpenUI<NavigationUI>()
        // LATER player: PlayerManager.GetVersionInfo().RecordGameDay()
        // LATER player: PlayerManager.OfflineSys.CheckOffline()
        // LATER status upload: ServerAnalyzeManager.Instance.Send()
    }

    protected override void OnExit()
    {
        // LATER guide: GuideManager.StopCurrentGuide()
        LeaveRecordScene();
        // LATER navigation bar: UIManager.CloseUI<NavigationUI>()
        // LATER currency bar: UIManager.CloseUI<CurrencyUI>()
    }

    protected override void OnDispose()
    {
        // LATER cheat panel: in development builds OrvoManager.Detach<Hacker>()
        // LATER guide: HeadUpGuideManager.Shutdown(), ItemOperateGuideManager.Shutdown(), GuideManager.Shutdown()
        // LATER game server: HttpManager.Shutdown()
        // LATER camp: HomeManager.Shutdown()
        // LATER levels: LevelManager.Shutdown()
        // LATER worlds: WorldManager.Shutdown()
        // LATER player: PlayerManager.Shutdown()
        // LATER status upload: ServerAnalyzeManager.Shutdown()
        // LATER touch: TouchSystem.Cleanup()
    }

    /// <summary>Where the player was last.</summary>
    private static void EnterRecordScene()
    {
        // LATER levels: when "last_record" is 1, LevelManager.EnterLevelMap(), then Analyzer.ScrMap.ShowFrom("launch")
        // LATER camp: else Analyzer.ScrCamp.ShowFrom("launch"), then HomeManager.EnterHome(), whose world opens its own background
        UIManager.OpenUI<WorldBgUI>();
    }

    private static void LeaveRecordScene()
    {
        // LATER levels: when "last_record" is 1, LevelManager.LeaveLevelMap()
        // LATER camp: else HomeManager.LeaveHome()
        UIManager.CloseUI<WorldBgUI>();
    }
}
