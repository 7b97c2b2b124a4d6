/*
 * Owns the loaded PlayerInfo and the systems that work on it, from start to end. Startup loads the
 * save, settles the installation's id and then builds the systems; before that, the properties and
 * _info are null. Tick adds up the play time and drives the systems that need time, and Shutdown
 * writes a last save amid taking the systems down. The getters read from the one shared _info, so
 * a change made through them is in the next save without further calls.
 */
using GameSDK;
using OrvoFramework.Core.Event;
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.Player.LinkReward;
using OrvoGame.Player.Login;
using OrvoGame.Player.Notification;
using OrvoGame.Player.Pass;
using OrvoGame.Player.Shop;
using OrvoGame.Player.Sync;
using OrvoGame.Player.Talent;

namespace OrvoGame.Player;

/// <summary>The way to all that the player owns. Records are handed out as they are and changed in place.</summary>
public static partial class PlayerManager
{
    private static readonly Subscriptions Events = new();
    private static PlayerInfo _info = null!;

    public static ArchiveSystem ArchiveSys { get; private set; } = null!;

    public static PauseSystem PauseSys { get; private set; } = null!;

    /// <summary>
    /// ArchiveSys.Tick calls it before each automatic save, so it must exist before the first Tick.
    /// </summary>
    public static OfflineSystem OfflineSys { get; private set; } = null!;

    public static TalentSystem TalentSys { get; private set; } = null!;

    public static ShopSystem ShopSys { get; private set; } = null!;

    public static LoginSystem LoginSys { get; private set; } = null!;

    public static ActivitySystem ActivitySys { get; private set; } = null!;

    public static NotificationSystem NotificationSys { get; private set; } = null!;

    public static IAPSystem IAPSys { get; private set; } = null!;

    public static BundleSystem BundleSys { get; private set; } = null!;

    public static PassSystem PassSys { get; private set; } = null!;
    public static SyncSystem SyncSys { get; private set; } = null!;

    public static LinkRewardSystem LinkRewardSys { get; private set; } = null!;

    public static SettingSystem SettingSys { get; private set; } = null!;

    public static StarChestSystem StarChestSys { get; private set; } = null!;

    public static QuestSystem QuestSys { get; private set; } = null!;

    public static bool Startup()
    {
        // Comes first because its constructor registers the save records before anything is
        // decoded.
        ArchiveSys = new ArchiveSystem();
        // Gives the save, its backup or a new player. If a save exists but can't be opened,
        // SaveOutOfReachException leaves Startup here and no system below is built.
        _info = ArchiveSys.LoadArchive();
        // Done before the other systems exist, so they only meet the settled id.
        _info.Luid = GameLuidManager.Settle(_info.Luid);
        InstructionDataManager.Startup();
        BehaviorDataManager.Startup();
        // Follows both Startup calls, since it goes through Instance, and the loading, since it
        // needs the records.
        InstructionDataManager.Instance.SetData(_info.InstructionData);
        BehaviorDataManager.Instance.SetData(_info.BehaviorData);
        // From here on _info is complete, so a constructor may use the getters above all else that
        // it needs.
        PauseSys = new PauseSystem();
        OfflineSys = new OfflineSystem();
        TalentSys = new TalentSystem();
        BundleSys = new BundleSystem();
        PassSys = new PassSystem();
        SyncSys = new SyncSystem();
        LinkRewardSys = new LinkRewardSystem();
        ShopSys = new ShopSystem();
        ActivitySys = new ActivitySystem();
        LoginSys = new LoginSystem();
        NotificationSys = new NotificationSystem();
        IAPSys = new IAPSystem();
        SettingSys = new SettingSystem();
        StarChestSys = new StarChestSystem();
        QuestSys = new QuestSystem();

        // After the offline system's handler, so that the file gets the time of leaving.
        Events.On<EnterBackgroundEvent>(OnEnterBackground);
        return true;
    }

    public static void Tick(float deltaTime)
    {
        // Added before ArchiveSys ticks, so that a save begun in this tick includes this frame.
        _info.GameTime += deltaTime;
        // Encodes the game at once when a save is due. What the systems below change in this tick
        // goes into a later save, and a call of theirs to OnAutoSaveArchive is served at the next
        // tick.
        ArchiveSys.Tick(deltaTime);
        PassSys.Tick(deltaTime);
        SyncSys.Tick(deltaTime);
        ShopSys.Tick(deltaTime);
        ActivitySys.Tick(deltaTime);
        IAPSys.Tick();
        QuestSys.Tick(deltaTime);
    }

    public static void Shutdown()
    {
        InstructionDataManager.Shutdown();
        BehaviorDataManager.Shutdown();
        // From here on, going to the background no longer triggers a save through this class.
        Events.Dispose();
        OfflineSys.Dispose();
        BundleSys.Dispose();
        PassSys.Dispose();
        SyncSys.Dispose();
        PauseSys.Dispose();
        // Changes that the systems above make to _info while stopping still reach the file; those
        // made by the ones below come too late. SaveDuringPlay would not do here, as it calls
        // OfflineSys, which is already disposed.
        ArchiveSys.SaveArchive();
        ArchiveSys.Dispose();
        LinkRewardSys.Dispose();
        ShopSys.Dispose();
        ActivitySys.Dispose();
        LoginSys.Dispose();
        NotificationSys.Dispose();
        IAPSys.Dispose();
        QuestSys.Dispose();
    }

    public static PlayerInfo GetInfo() => _info;

    public static VersionInfo GetVersionInfo() => _info.Version;

    public static TalentInfo GetTalentInfo() => _info.Talent;

    public static CurrencyInfo GetCurrencyInfo() => _info.Currency;

    public static HomeInfo GetHomeInfo() => _info.Home;

    public static LevelInfo GetLevelInfo() => _info.Level;

    public static ShopInfo GetShopInfo() => _info.Shop;

    public static IAPInfo GetIAPInfo() => _info.IAP;

    public static ActivityInfo GetActivityInfo() => _info.Activity;

    public static PassInfo GetPassInfo() => _info.Pass;

    public static BundleInfo GetBundleInfo() => _info.Bundle;

    public static GuideInfo GetGuideData() => _info.Guide;

    public static OfflineInfo GetOfflineInfo() => _info.Offline;

    public static EarlierTerms GetEarlierTerms() => _info.Earlier;

    public static double GetGameTime() => _info.GameTime;

    public static float GetChargeTotalPrice() => _info.IAP.TotalPrice;

    /// <summary>
    /// A month card counts once at most, however often it was bought, while other items count each
    /// purchase. One card bought and two items with BuyCount 2 and 3 give 1 + 5 = 6; empty lists
    /// give 0.
    /// </summary>
    public static int GetChargeTimes() =>
        _info.IAP.IAPMonthItemInfoList.Values.Count(static card => card.IsBuy())
        + _info.IAP.IAPItemInfoList.Values.Sum(static item => item.BuyCount);

    /// <summary>
    /// Writes before returning instead of asking for a save at the next tick, which may not come
    /// once the game is in the background.
    /// </summary>
    private static void OnEnterBackground(EnterBackgroundEvent evt) => ArchiveSys.SaveArchive();
}
