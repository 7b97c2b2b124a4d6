using System.Text.Json;
using OrvoFramework;

namespace OrvoGame.Config;

/// <summary>What a new game starts with and the numbers that hold everywhere. Times are in seconds.</summary>
public sealed class CoreData(JsonElement json)
{
    public readonly int initCoin = GetInt(json, "InitCoin");
    public readonly int initCoinLimit = GetInt(json, "InitCoinLimit");
    public readonly int initWood = GetInt(json, "InitWood");
    public readonly int initWoodLimit = GetInt(json, "InitWoodLimit");
    public readonly int initGem = GetInt(json, "InitGem");
    public readonly int initGemLimit = GetInt(json, "InitGemLimit");

    /// <summary>Above it workers go to rest.</summary>
    public readonly int maxNpcCountInCamp = GetInt(json, "MaxNpcCountInCamp");
    public readonly int maxNpcPower = GetInt(json, "MaxNpcPower");

    /// <summary>How far workers look for work, in tiles: in the camp, then elsewhere.</summary>
    public readonly int npcAutoWorkRadius = GetInt(json, "NpcAutoWorkRadius");
    public readonly int npcDefaultWorkRadius = GetInt(json, "NpcDefaultWorkRadius");
    public readonly int dailyChestTime = GetInt(json, "DailyChestTime");
    public readonly int userPowerLimit = GetInt(json, "UserPowerLimit");
    public readonly int userPowerFirst = GetInt(json, "UserPowerFirst");
    public readonly int userPowerTime = GetInt(json, "UserPowerTime");
    public readonly int gemCostPerUserPower = GetInt(json, "GemCostPerUserPower");

    /// <summary>Gems for the first, the second ... more time in a challenge; the last price stays.</summary>
    public readonly int[] addTimeCosts =
        [.. Get(json, "AddTimeCosts").EnumerateArray().Select(static cost => cost.GetInt32())];
    public readonly int addLevelTime = GetInt(json, "AddLevelTime");
    public readonly int dailyShopTime = GetInt(json, "DailyShopTime");
    public readonly int initShopTabIndex = GetInt(json, "InitShopTabIndex");
    public readonly int monthCardDay = GetInt(json, "MonthCardDay");
    public readonly int facebookRewardGem = GetInt(json, "FacebookRewardGem");
    public readonly int adRewardWatchInterval = GetInt(json, "AdRewardWatchInterval");
    public readonly int piggyBankAvailableTime = GetInt(json, "PiggyBankAvailableTime");
    public readonly int npcScorePerLevel = GetInt(json, "NpcScorePerLevel");

    /// <summary>How long before an event it is announced.</summary>
    public readonly int activityAdvanceTime = GetInt(json, "ActivityAdvanceTime");

    private static int GetInt(JsonElement json, string key) => Get(json, key).GetInt32();

    private static JsonElement Get(JsonElement json, string key) =>
        json.TryGetProperty(key, out var value) ? value : throw new OrvoException("can't find key " + key);
}
