/*
 * Runs the camp from start to end. Startup binds the home record, builds the systems and listens
 * for deliveries. Tick then moves the systems on once a beat, while OnOffline sends missed time
 * through the same TickSec. EnterHome loads the world and opens what belongs to it, LeaveHome
 * takes that down again, and Shutdown finishes with it. Ticking does not ask whether the camp is
 * shown; the entries that depend on it go through IsOpenInCamp.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home.Book;
using OrvoGame.Home.Chain;
using OrvoGame.Home.Daily;
using OrvoGame.Home.Mail;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Daily;
using OrvoGame.World;

namespace OrvoGame.Home;

/// <summary>The camp and the progress that belongs to it, which goes on while another world is shown.</summary>
public static partial class HomeManager
{
    private const float CampScale = 0.7f;

    private static readonly Subscriptions Events = new();
    private static readonly Metronome Second = new();
    /// <summary>
    /// Null until Startup. The getters use it without a test, so nothing may ask for home data
    /// earlier.
    /// </summary>
    private static HomeInfo _homeInfo = null!;

    public static DailyChargeSystem DailyChargeSys { get; private set; } = null!;

    public static DailySystem DailySys { get; private set; } = null!;

    public static DailyTaskSystem DailyTaskSys { get; private set; } = null!;

    public static KeySystem KeySys { get; private set; } = null!;

    public static NewsSystem NewsSys { get; private set; } = null!;

    public static MailSystem MailSys { get; private set; } = null!;

    public static ChainSystem ChainSys { get; private set; } = null!;

    public static BookSystem BookSys { get; private set; } = null!;

    public static PiggyBankSystem PiggyBankSys { get; private set; } = null!;

    public static ElementFocusSystem ElementFocusSystem { get; private set; } = null!;

    public static bool Startup()
    {
        // Comes first, so that the getters already answer while the systems are built.
        _homeInfo = PlayerManager.GetHomeInfo();
        Second.Restart();
        ChainSys = new ChainSystem();
        BookSys = new BookSystem();
        DailySys = new DailySystem();
        DailyChargeSys = new DailyChargeSystem();
        DailyTaskSys = new DailyTaskSystem();
        PiggyBankSys = new PiggyBankSystem();
        KeySys = new KeySystem();
        NewsSys = new NewsSystem();
        MailSys = new MailSystem();
        ElementFocusSystem = new ElementFocusSystem();
        ArchiveVersionUpdater.CheckUpgrade();
        // Comes after the systems, because OnDelivery needs DailyChargeSys.
        Events.On<IAPDeliveryEvent>(OnDelivery);
        return true;
    }

    public static void Shutdown()
    {
        Events.Dispose();
        BookSys.Dispose();
        ChainSys.Dispose();
        DailyTaskSys.Dispose();
        PiggyBankSys.Dispose();
        KeySys.Dispose();
        MailSys.Dispose();
        ElementFocusSystem.Dispose();
        LeaveHome();
    }

    public static void Tick(float deltaTime)
    {
        // Most frames end here. A beat counts as one whole second, whatever deltaTime was.
        if (!Second.Tick(deltaTime))
            return;
        TickSec(1);
        TickSecWithOutOffLine();
    }

    /// <summary>
    /// Too long a time is capped and does not wrap: 3,000,000,000 seconds become 2,147,483,647.
    /// Only TickSec runs, so a change of day is announced by the next beat.
    /// </summary>
    public static void OnOffline(long time) => TickSec(int.CreateSaturating(time));

    public static void EnterHome()
    {
        WorldManager.LoadWorld(Configure.Map.CAMPSITE_MAP_ID, _homeInfo.MainWorldInfo, CampScale);
        // Without a loaded world there is nothing to hang the windows on, so the rest is left out.
        if (WorldManager.GetWorld() is not { } camp)
            return;
        PlayerManager.OfflineSys.CheckCampOffline();
        UIManager.OpenUI<HomeMainUI>();
        OpenHarbour(camp.GetMapLayer(WorldLayerType.Stone));
        AudioManager.PlayMusic(Configure.Audio.Bg.HomeUri);
        Host.Preferences.Set(PlayerPrefsKey.LastRecord, Configure.Map.LAST_RECORD_HOME);
        if (!BehaviorDataManager.Instance.IsCompleteQuest())
            BehaviorDataManager.Instance.CompleteQuest();
        MailSys.InitMail();
        NewsSys.TryOpenRate();
        NewsSys.TryOpenFaceBook();
        Host.Preferences.Set(PlayerPrefsKey.FolderOpen, 0);
        camp.GetLootOrbLayer().PlayAllOrbShowSfx();
        Analyzer.ScrCamp.ShowDailytask($"{DailyTaskSys.GetDailyStatus()}");
    }

    public static void LeaveHome()
    {
        // The windows go before the world, since the chest and the task entry hang on one of its
        // map layers.
        UIManager.CloseUI<DailyTaskEntryUI>();
        UIManager.CloseUI<DailyChestUI>();
        UIManager.CloseUI<HomeMainUI>();
        WorldManager.UnloadWorld();
        AssetManager.DeleteAsset(GreatLantern.Picture); // it hangs on the map, which stays
        // Counterpart of CheckCampOffline in EnterHome, which deals with the time spent away.
        PlayerManager.OfflineSys.SaveCampOfflineTimeSeconds();
    }

    /// <summary>
    /// Off on purpose. `IsOpenInCamp(InstructionActionType.OpenFirstPurchase)` offers it, also to who has bought it.
    /// </summary>
    public static bool IsFirstPurchaseShow() => false;

    /// <summary>
    /// Off on purpose; the bank fills unseen. `IsOpenInCamp(InstructionActionType.OpenPiggyBank)` shows and sells it.
    /// </summary>
    public static bool IsPiggyBankShow() => false;

    /// <summary>
    /// Needs a reward to claim as well as the open feature; either alone shows nothing.
    /// </summary>
    public static bool IsDailyRewardShow() =>
        DailySys.IsDailyRewardCanClaim() && IsOpenInCamp(InstructionActionType.OpenSignIn);

    public static bool IsMailShow() => IsOpenInCamp(InstructionActionType.OpenMail);

    /// <summary>
    /// The capacity state says nothing about the world on screen, so that is asked first.
    /// </summary>
    private static bool IsOpenInCamp(InstructionActionType feature) =>
        WorldHelper.IsCampWorld() && InstructionDataManager.Instance.GetCapacityState(feature);

    /// <summary>The raft of the daily chest, the boat of the tasks, and the light over the mere.</summary>
    private static void OpenHarbour(SceneObject water)
    {
        var raft = new Vector3(MatrixUtil.TileIndexToWorldPos(Configure.Home.DailyChestPosition), 0);
        // Gets 0 and the task boat 1, which keeps their order fixed where they overlap. Nothing is
        // set if no window opened.
        SceneHelper.OpenUI<DailyChestUI>(water, raft)?.UICanvas.SortingOrder = 0;
        if (GreatLantern.IsBurning)
            GreatLantern.Hang(water);
        // Only the boat depends on this feature, so it has to stay last in the method.
        if (!IsOpenInCamp(InstructionActionType.OpenDailyTask))
            return;
        DailyTaskSys.CheckDay(); // the boat never comes without its tasks
        SceneHelper.OpenUI<DailyTaskEntryUI>(water, Configure.Home.DailyTaskWorldPos)?.UICanvas.SortingOrder = 1;
    }

    /// <summary>
    /// Takes the whole span in one call: an hour away is one pass with 3600, not 3600 passes.
    /// Whatever receives sec must cope with large values, and the calls without it run once,
    /// however long the span.
    /// </summary>
    private static void TickSec(int sec)
    {
        PlayerManager.GetVersionInfo().CheckFirstDay();
        DailySys.TickSec(sec);
        DailyTaskSys.CheckDay();
        PiggyBankSys.TickSec(sec);
        DailyChargeSys.TickSec();
        _homeInfo.UserPower.TickSec(sec);
    }

    private static void TickSecWithOutOffLine()
    {
        NewsSys.TickSec(1);
        var day = PlayerManager.GetVersionInfo().GetGameDay();
        // Compares day numbers, so an absence from day 3 to day 6 brings one DayChangedEvent and
        // not three.
        if (day == _homeInfo.CurrentDay)
            return;
        // Stored before the event goes out, so that listeners find the new day and the next beat
        // does not announce it again.
        _homeInfo.CurrentDay = day;
        Analyzer.ActDailyTask.StatusDailyTask(DailyTaskSys.GetMissionInfoForAnalyzer());
        Analyzer.ActDailyTask.StatusReward(DailyTaskSys.GetWeeklyActivity(), DailyTaskSys.GetCountOfCompletedMission());
        EventManager.SendGuarded<DayChangedEvent>();
    }

    private static void OnDelivery(IAPDeliveryEvent evt)
    {
        // A purchase taken as a paid area is not offered to the daily charge. If neither takes it,
        // the event stays unmarked here.
        if (_homeInfo.OnIAPPurchase(evt) || DailyChargeSys.OnIAPPurchase(evt))
            evt.MarkDelivered();
    }
}
