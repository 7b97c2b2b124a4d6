/*
 * Holds the experiment parameters that GameABTest gives out through its getters. ConfigParser
 * creates the record and fills each field by the key in its attribute, which may differ from the
 * field's name. A field whose key is missing, null or unreadable keeps the value written here.
 */
namespace OrvoGame.ABTest;

/// <summary>The game's parameters, each with what holds while no configuration names it.</summary>
public sealed class ABTestData
{
    /// <summary>
    /// FieldBinder walks public fields only, so a parameter written as a property or a private
    /// field would never be filled.
    /// </summary>
    [ABTest("Notif_ABtest")] public string Notify_ABTestGroup = "";
    /// <summary>
    /// Both the list and its items may be null, and whoever reads them has to check for that, as
    /// GetLocalNotifyText does.
    /// </summary>
    [ABTest("Notif_text")] public LocalNotifyGroup?[]? Notify_Groups;
    /// <summary>
    /// The JSON values true, 1 and "true" all give true. Text such as "1" can't be converted and
    /// ends the parsing, so the fields bound after it keep their defaults too.
    /// </summary>
    [ABTest("isOpen")] public bool IsOpen;
    [ABTest("isForce")] public bool IsForce;
    [ABTest("NotifNote")] public string NotifyNote = "";
    [ABTest("LvLink1")] public string LvLink1 = "";
    [ABTest("LvLink2")] public string LvLink2 = "";
    [ABTest("LvLink3")] public string LvLink3 = "";
    [ABTest("LvLink4")] public string LvLink4 = "";
    [ABTest("LvLink5")] public string LvLink5 = "";
    [ABTest("LvLink6")] public string LvLink6 = "";

    [ABTest("ASQVersion_isOpen")] public bool ASQVersion_isOpen;
    [ABTest("ASQVersion_Min")] public string ASQVersion_Min = "";
    [ABTest("ASQVersion_Time")] public string ASQVersion_Time = "";
    [ABTest("ASQVersion_day0")] public string ASQVersion_day0 = "";
    [ABTest("ASQVersion_day1")] public string ASQVersion_day1 = "";
    [ABTest("ASQVersion_day2")] public string ASQVersion_day2 = "";
    [ABTest("ASQVersion_day3")] public string ASQVersion_day3 = "";
    [ABTest("ASQVersion_day4")] public string ASQVersion_day4 = "";
    [ABTest("ASQVersion_day5")] public string ASQVersion_day5 = "";
    [ABTest("ASQVersion_day6")] public string ASQVersion_day6 = "";

    [ABTest("ASQDiscover_isOpen")] public bool ASQDiscover_isOpen;
    [ABTest("ASQPayment")] public string ASQPayment = "";
    [ABTest("ASQDiscover_UserEnterVersion_Min")] public string ASQDiscover_UserEnterVersion_Min = "";
    [ABTest("ASQDiscover_UserEnterVersion_Max")] public string ASQDiscover_UserEnterVersion_Max = "";
    [ABTest("ASQDiscover_UserEnterDate_Min")] public string ASQDiscover_UserEnterDate_Min = "";
    [ABTest("ASQDiscover_UserEnterDate_Max")] public string ASQDiscover_UserEnterDate_Max = "";
    [ABTest("ASQDiscover_Time")] public string ASQDiscover_Time = "";
    /// <summary>
    /// Has a link even when no configuration names one.
    /// </summary>
    [ABTest("ASQDiscover_Link")] public string ASQDiscover_Link = Configure.Quest.URL;
    [ABTest("ASQDiscover_Link1")] public string ASQDiscover_Link1 = "";

    [ABTest("LevelMap_test")] public string LevelMapTest = "A";

    /// <summary>Who is asked.</summary>
    public static class ASQPaymentType
    {
        public const string PAID = "paid";
        public const string FREE = "free";
        public const string ALL = "all";

        /// <summary>Whoever has just bought something.</summary>
        public const string PAY = "pay";
    }
}
