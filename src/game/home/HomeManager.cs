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
using OrvoGame.UI.Home;
using OrvoGame.World;

namespace OrvoGame.Home;

/// <summary>The camp and the progress that belongs to it, which goes on while another world is shown.</summary>
public static partial class HomeManager
{
    private const float CampScale = 0.7f;

    private static HomeInfo _homeInfo = null!;
    private static float _time;

    public static DailyChargeSystem DailyChargeSys { get; private set; } = null!;

    public static KeySystem KeySys { get; private set; } = null!;

    public static NewsSystem NewsSys { get; private set; } = null!;

    public static MailSystem MailSys { get; private set; } = null!;

    public static ChainSystem ChainSys { get; private set; } = null!;

    public static BookSystem BookSys { get; private set; } = null!;

    public static PiggyBankSystem PiggyBankSys { get; private set; } = null!;

    public static ElementFocusSystem ElementFocusSystem { get; private set; } = null!;

    public static bool Startup()
    {
        _homeInfo = PlayerManager.GetHomeInfo();
        _time = 0;
        ChainSys = new ChainSystem();
        BookSys = new BookSystem();
        // LATER daily chest: DailySys
        DailyChargeSys = new DailyChargeSystem();
        // LATER daily tasks: DailyTaskSys
        PiggyBankSys = new PiggyBankSystem();
        KeySys = new KeySystem();
        NewsSys = new NewsSystem();
        MailSys = new MailSystem();
        ElementFocusSystem = new ElementFocusSystem();
        ArchiveVersionUpdater.CheckUpgrade();
        EventManager.Register<IAPDeliveryEvent>(OnDelivery);
        return true;
    }

    public static void Shutdown()
    {
        EventManager.UnRegister<IAPDeliveryEvent>(OnDelivery);
        BookSys.Dispose();
        ChainSys.Dispose();
        // LATER daily tasks: DailyTaskSys.Dispose()
        PiggyBankSys.Dispose();
        KeySys.Dispose();
        MailSys.Dispose();
        ElementFocusSystem.Dispose();
        LeaveHome();
    }

    /// <summary>A long frame is worked off one second a frame.</summary>
    public static void Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time < 1)
            return;
        _time--;
        TickSec(1);
        TickSecWithOutOffLine();
    }

    public static void OnOffline(long time) => TickSec(int.CreateSaturating(time));

    public static void EnterHome()
    {
        WorldManager.LoadWorld(Configure.Map.CAMPSITE_MAP_ID, _homeInfo.MainWorldInfo, CampScale);
        if (WorldManager.GetWorld() is not { } camp)
            return;
        PlayerManager.OfflineSys.CheckCampOffline();
        UIManager.OpenUI<HomeMainUI>();
        // LATER daily chest: DailyChestUI on the layer Stone, at Configure.Home.DailyChestPosition, sorting order 0
        // LATER daily tasks: when OpenDailyTask is open, DailyTaskEntryUI(1) there, at Configure.Home.DailyTaskWorldPos
        AudioManager.PlayMusic(Configure.Audio.Bg.HomeUri);
        Host.Preferences.Set(PlayerPrefsKey.LastRecord, 0);
        if (!BehaviorDataManager.Instance.IsCompleteQuest())
            BehaviorDataManager.Instance.CompleteQuest();
        MailSys.InitMail();
        NewsSys.TryOpenNotify();
        NewsSys.TryOpenRate();
        NewsSys.TryOpenFaceBook();
        Host.Preferences.Set(PlayerPrefsKey.FolderOpen, 0);
        camp.GetLootOrbLayer().PlayAllOrbShowSfx();
        // LATER daily tasks: the camp screen's report of DailyTaskSys.GetDailyStatus()
    }

    public static void LeaveHome()
    {
        // LATER daily tasks: UIManager.CloseUI<DailyTaskEntryUI>()
        // LATER daily chest: UIManager.CloseUI<DailyChestUI>()
        UIManager.CloseUI<HomeMainUI>();
        WorldManager.UnloadWorld();
        PlayerManager.OfflineSys.SaveCampOfflineTimeSeconds();
    }

    public static bool IsFirstPurchaseShow() => false;

    public static bool IsPiggyBankShow() => false;

    // LATER sign-in: DailySys.IsCanClaimDailyReward() && IsOpenInCamp(InstructionActionType.OpenSignIn)
    public static bool IsDailyRewardShow() => false;

    public static bool IsMailShow() => IsOpenInCamp(InstructionActionType.OpenMail);

    private static bool IsOpenInCamp(InstructionActionType feature) =>
        WorldHelper.IsCampWorld() && InstructionDataManager.Instance.GetCapacityState(feature);

    private static void TickSec(int sec)
    {
        // LATER daily chest: DailySys.TickSec(sec)
        // LATER daily tasks: DailyTaskSys.TickSec(sec)
        PiggyBankSys.TickSec(sec);
        DailyChargeSys.TickSec();
        _homeInfo.UserPower.TickSec(sec);
    }

    private static void TickSecWithOutOffLine()
    {
        NewsSys.TickSec(1);
        var day = PlayerManager.GetVersionInfo().GetGameDay();
        if (day == _homeInfo.CurrentDay)
            return;
        _homeInfo.CurrentDay = day;
        MailSys.RemoveInvalidMail();
        // LATER daily tasks: the reports of DailyTaskSys.GetMissionInfoForAnalyzer() and of the week's rewards
        EventManager.Send<DayChangedEvent>();
    }

    private static void OnDelivery(IAPDeliveryEvent evt)
    {
        if (_homeInfo.OnIAPPurchase(evt) || DailyChargeSys.OnIAPPurchase(evt))
            evt.MarkDelivered();
    }
}
