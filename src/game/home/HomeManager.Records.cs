/*
 * Passes reads and changes on to the HomeInfo that Startup takes from the player's save. Power and
 * stars are changed through methods of the record, so their events are sent whoever calls. Until
 * Startup has run, _homeInfo is null and every call here throws.
 */
using OrvoGame.Home.Chain;
using OrvoGame.Home.Daily;
using OrvoGame.Home.Mail;
using OrvoGame.Home.PiggyBank;
using OrvoGame.World;

namespace OrvoGame.Home;

/// <summary>The way to the home record.</summary>
public static partial class HomeManager
{
    public static int GetDragonPower() => _homeInfo.DragonPower;

    public static void AddDragonPower(int value) => _homeInfo.AddDragonPower(value);

    public static int GetStarCount() => _homeInfo.StarCount;

    public static void AddStarCount(int value, Configure.Key.From from) => _homeInfo.AddStarCount(value, from);

    /// <summary>
    /// Separate from the dragon power: this record also moves with time, as HomeManager.TickSec
    /// hands it the seconds.
    /// </summary>
    public static UserPowerInfo GetUserPowerInfo() => _homeInfo.UserPower;

    public static int GetUserPower() => _homeInfo.UserPower.Power;

    public static void AddUserPower(int value) => _homeInfo.UserPower.AddPower(value);

    public static void AddUserPowerAbsolute(int value) => _homeInfo.UserPower.AddPowerAbsolute(value);

    public static void CostUserPower(int value) => _homeInfo.UserPower.CostPower(value);

    /// <summary>Only what the save holds; <see cref="KeySystem.GetKeyCount"/> knows the earned ones, too.</summary>
    public static int GetKeyCount() => _homeInfo.Key.Count;

    /// <summary>
    /// The world record of the camp, even while another world is shown; PushOrbInfo depends on
    /// that.
    /// </summary>
    public static WorldInfo GetWorldInfo() => _homeInfo.MainWorldInfo;

    public static OtherInfo GetOtherInfo() => _homeInfo.Other;

    public static PiggyBankInfo GetPiggyBankInfo() => _homeInfo.PiggyBank;

    public static QuestInfo GetQuestInfo() => _homeInfo.Quest;

    public static MailInfo GetMailInfo() => _homeInfo.Mail;

    public static ChainInfo GetChainInfo() => _homeInfo.Chain;

    public static DailyInfo GetDailyInfo() => _homeInfo.Daily;

    public static DailyChargeInfo GetDailyChargeInfo() => _homeInfo.Daily.ChargeInfo;

    public static DailyTaskInfo GetDailyTaskInfo() => _homeInfo.Daily.DailyTaskInfo;

    /// <summary>
    /// Asks by fog value, the form in which HomeInfo.OnIAPPurchase stores a bought area.
    /// </summary>
    public static bool IsPaidFogChunk(int fogValue) => _homeInfo.PaidFogChunks.Contains(fogValue);

    public static void ChangeIsGetFaceBookReward(bool state) => _homeInfo.Other.IsGetFaceBookReward = state;
}
