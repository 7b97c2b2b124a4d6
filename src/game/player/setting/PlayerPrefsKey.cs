using OrvoGame.World.Remind;

namespace OrvoGame.Player;

/// <summary>What the game keeps on this device beside the save. Switches are 1 and 0.</summary>
public static class PlayerPrefsKey
{
    public const string KeyMusic = "setting_music";
    public const string KeySound = "setting_sound";
    public const string KeyNotice = "setting_notice";
    public const string KeyOverlay = "setting_overlay";
    public const string KeyFive = "setting_five";
    public const string KeyHigh = "setting_high";
    public const string KeyCombo = "setting_combo";

    /// <summary>Where the game opens: 0 in the camp, 1 on the map of levels.</summary>
    public const string LastRecord = "last_record";
    public const string FolderOpen = "FolderOpen";

    /// <summary>1 while the player wants to know nothing about what is tapped.</summary>
    public const string StatusFolded = "StatusFolded";

    /// <summary>How often something on the map was chosen, until that needs no more invitation.</summary>
    public const string ThingsChosen = "ThingsChosen";

    /// <summary>How often a thing was carried to the ground of its kind, until that needs no more words.</summary>
    public const string Homecomings = "homecomings";

    /// <summary>The UTC day of the last status report, as MM/dd/yyyy.</summary>
    public const string UTCTime = "UTCTime";
    public const string NotifyId = "NotifyId";
    public const string IsDlgShowKey = "isFaceBookDialogShow";
    public const string IsRated = "isRated";
    public const string IsFirstDlgShowKey = "isFirstRateDialogShow";
    public const string IsSecondDlgShowKey = "isSecondRateDialogShow";
    public const string IsThirdDlgShowKey = "isThirdRateDialogShow";
    public const string FirstNotificationDate = "first_notification_date";
    public const string BundleId = "bundleId";
    public const string FirstShowShopTips = "FirstShowShopTips";
    public const string UtcTimeForServer = "UTCTimeForServer";
    public const string LocalUserStatusIndex = "LocalUserStatusIndex";
    public const string LocalUserStatusIds = "LocalUserStatusIds";
    public const string SyncIapMap = "sync_iap_map";
    public const string SyncIapKey = "sync_iap_{0}";
    public const string HttpClientProxy = "http_client_proxy";

    /// <summary>The save came from the cloud, and the player hasn't been told yet.</summary>
    public const string SyncRestored = "sync_restored";

    /// <summary>1 while the save's backup is the newer file, -1 while it is the older one: something held the other.</summary>
    public const string BackupLead = "backup_is_newer";

    /// <summary>How often each hint was followed.</summary>
    public static readonly IReadOnlyDictionary<RemindIndex, string> RemindIndexKey = new Dictionary<RemindIndex, string>
    {
        [RemindIndex.ClickOrb_1200501] = "remind_element_orb_1200501",
        [RemindIndex.DragEgg_7001100] = "remind_element_drag_egg_7001100",
        [RemindIndex.Collect_1001301] = "remind_element_collect_1001301",
        [RemindIndex.Collect] = "remind_element_collect",
        [RemindIndex.ClickOrb] = "remind_element_orb",
        [RemindIndex.ClickStar] = "remind_element_star",
        [RemindIndex.ClickLootOrb] = "remind_loot_orb",
        [RemindIndex.ClickFloating] = "remind_floating",
        [RemindIndex.ClickBone] = "remind_element_bone",
        [RemindIndex.ClickCoinBuild] = "remind_element_coin_build",
        [RemindIndex.ClickWoodBuild] = "remind_element_wood_build",
    };

    /// <summary>What a new player doesn't inherit. Purchases that wait for the server and the proxy stay.</summary>
    private static readonly IReadOnlyList<string> PlayerPrefsList =
    [
        KeyMusic, KeySound, KeyNotice, KeyOverlay, KeyCombo, KeyFive, KeyHigh,
        LastRecord, FolderOpen, StatusFolded, ThingsChosen, Homecomings, UTCTime, NotifyId, IsDlgShowKey,
        IsRated, IsFirstDlgShowKey, IsSecondDlgShowKey, IsThirdDlgShowKey, BundleId, FirstNotificationDate,
        FirstShowShopTips, UtcTimeForServer, LocalUserStatusIndex, LocalUserStatusIds, BackupLead,
    ];

    public static void DeleteAllGamePlayerPrefs()
    {
        foreach (var key in RemindIndexKey.Values.Concat(PlayerPrefsList))
            Host.Preferences.Delete(key);
        Host.Preferences.Flush();
    }
}
