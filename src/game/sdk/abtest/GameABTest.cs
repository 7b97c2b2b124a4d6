/*
 * Starts the A/B test client and keeps the player's group id, tags and parameters for the rest of
 * the game. Init takes the configuration the client has at hand, lets ConfigParser turn it into
 * one ABTestData, and only then starts the request to the backend. Nothing here reads the client
 * again when that request ends, so the getters keep their answers until Init or InitAbTestData is
 * called once more.
 */
using System.Globalization;
using ABTest;
using GameSDK;
using NativeAnalytics;
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Core.Log;

namespace OrvoGame.ABTest;

/// <summary>The player's test groups and parameters. They hold for the whole run: news counts from the next.</summary>
public static class GameABTest
{
    public const string ConfigDebug = "Config/android_abtest_config_debug";
    public const string ConfigRelease = "Config/android_abtest_config_release";

    /// <summary>
    /// Null until Init has run, and GetId passes that on.
    /// </summary>
    private static string? _groupId;
    private static ABTestData _abTestData = new();
    private static string _abTestTag = "";
    private static string _abTestTagPlus = ABTestDefine.TagDefault;

    public static void Init(bool isDebug)
    {
        (_abTestData, _abTestTag, _abTestTagPlus) = (new(), "", ABTestDefine.TagDefault);
        var path = isDebug ? ConfigDebug : ConfigRelease;
        OLogger.OInfo("[ABTest] Init from: " + path);
        // The client loads its cached or built-in configuration within this call, so the tag and
        // the data can be read right after it.
        var client = ABTestManager.Instance.Init(new ABTestSettings(isNewUser: true)
        {
            IsDebug = isDebug,
            DefaultConfigPath = path,
            RemoteHost = Configure.Http.ABTEST_HOST,
            EventListener = new ABTestEventListener(),
            ProductId = Configure.ID.ProductionID,
            Luid = GameLuidManager.Luid,
        });
        _groupId = ABTestManager.GetPlayerId().ToString(CultureInfo.InvariantCulture);
        client.GetTag(out var tag, out var tagPlus);
        InitAbTestData(client.GetData(), tag, tagPlus);
        // Comes after the fields are filled, so that this run uses what was there at its start.
        // Without a remote host the request does nothing.
        TaskManager.AddTask(client.Request());
    }

    public static void InitAbTestData(string? dataJson, string tag, string tagPlus)
    {
        // Null means that the client has neither a usable cache nor usable defaults. The fields
        // stay as they are, which after Init means the defaults of ABTestData.
        if (dataJson is null)
        {
            OLogger.OError("[ABTest] Cannot find abtest config!~");
            return;
        }
        OLogger.OInfo("[ABTest] init json: " + dataJson);
        // Broken JSON doesn't throw here: it is logged, and the record comes back with defaults in
        // whatever was not filled.
        _abTestData = ConfigParser.ParseData<ABTestData>(dataJson);
        OLogger.OInfo("[ABTest] LevelMap_test: " + GetLevelMapTest());
        (_abTestTag, _abTestTagPlus) = (tag.Length > 0 ? tag : "Unknown", tagPlus);
    }

    public static string? GetId() => _groupId;

    public static string GetTag() => _abTestTag;

    public static string GetTagPlus() => _abTestTagPlus;

    public static string GetLevelMapTest() => _abTestData.LevelMapTest;

    public static bool GetASQVersion_isOpen() => _abTestData.ASQVersion_isOpen;

    public static string GetASQVersion_Min() => _abTestData.ASQVersion_Min;

    public static string GetASQVersion_Time() => _abTestData.ASQVersion_Time;

    /// <summary>
    /// Day 0 gives ASQVersion_day0 and day 6 gives ASQVersion_day6; a day outside that range, such
    /// as -1 or 7, gives an empty text.
    /// </summary>
    public static string GetASQVersionDayLink(int day) => day switch
    {
        0 => _abTestData.ASQVersion_day0,
        1 => _abTestData.ASQVersion_day1,
        2 => _abTestData.ASQVersion_day2,
        3 => _abTestData.ASQVersion_day3,
        4 => _abTestData.ASQVersion_day4,
        5 => _abTestData.ASQVersion_day5,
        6 => _abTestData.ASQVersion_day6,
        _ => "",
    };

    public static bool GetASQDiscover_isOpen() => _abTestData.ASQDiscover_isOpen;

    public static string GetASQDiscover_Payment() => _abTestData.ASQPayment;

    public static string GetASQDiscover_UserEnterVersion_Min() => _abTestData.ASQDiscover_UserEnterVersion_Min;

    public static string GetASQDiscover_UserEnterVersion_Max() => _abTestData.ASQDiscover_UserEnterVersion_Max;

    public static string GetASQDiscover_UserEnterDate_Min() => _abTestData.ASQDiscover_UserEnterDate_Min;

    public static string GetASQDiscover_UserEnterDate_Max() => _abTestData.ASQDiscover_UserEnterDate_Max;

    public static string GetASQDiscover_Time() => _abTestData.ASQDiscover_Time;

    public static string GetASQDiscover_Link() => _abTestData.ASQDiscover_Link;

    public static string GetASQDiscover_Link1() => _abTestData.ASQDiscover_Link1;

    /// <summary>The texts that a reminder takes in place of its own, or -1. The last word on it holds.</summary>
    public static void GetLocalNotifyText(string groupName, out int title, out int body)
    {
        (title, body) = (-1, -1);
        // Skips null groups, groups with fewer than two ids and those of another name. There is no
        // early exit, so a later match replaces an earlier one: two groups of the same name with
        // the ids [1, 2] and [3, 4] give 3 and 4. Ids after the second are ignored.
        foreach (var group in _abTestData.Notify_Groups ?? [])
            if (group is { localizeID: [var first, var second, ..] } && group.GroupName == groupName)
                (title, body) = (first, second);
    }

    private sealed class ABTestEventListener : IABTestEventListener
    {
        /// <summary>
        /// The client's own events go to Firebase only.
        /// </summary>
        public void SendEvent(string key, Dictionary<string, string> bundle) => GameAnalytics.SendEvent(
            key, bundle.Select(static pair => (pair.Key, (string?)pair.Value)), AnalyticsPlatform.Firebase);
    }
}
