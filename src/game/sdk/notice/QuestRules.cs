/*
 * Chooses the link a player is offered and writes it to the given QuestInfo. UpdateStateAsVersion
 * goes by the day of play, UpdateStateAsDiscover by the start of play and the purchases. Both
 * reach SetQuest, mostly through UpdateUrl, which refuses an unset or unchanged link. On false the
 * offer stands as it was, though info.Days may have moved on.
 */
using System.Globalization;
using OrvoGame.ABTest;
using OrvoGame.Data.Behavior;
using OrvoGame.Home;
using static OrvoGame.ABTest.ABTestData;

namespace OrvoGame.Player;

/// <summary>Who is asked what, by the test parameters. A rule tells whether it changed the offer.</summary>
internal sealed class QuestRules(QuestInfo info)
{
    public const int NoLimit = -1;
    /// <summary>
    /// In seconds: 172,800, which is two days.
    /// </summary>
    private const int PAY_QUEST_DURATION = 48 * 3600;

    /// <summary>One for each of the first days played.</summary>
    public bool UpdateStateAsVersion()
    {
        var version = PlayerManager.GetVersionInfo();
        if (!GameABTest.GetASQVersion_isOpen() || version.GameDay == info.Days)
            return false;
        // Noted before the other conditions are tested, so a day is tried once: if day 3 has no
        // link, further calls on day 3 stop at the check above.
        info.Days = version.GameDay;
        var oldest = GameABTest.GetASQVersion_Min();
        var (link, delay) = (GameABTest.GetASQVersionDayLink(info.Days), SecondsOf(GameABTest.GetASQVersion_Time()));
        return IsSet(oldest) && !version.InstallVersionIsLessThan(oldest) && UpdateUrl(link, delay, NoLimit);
    }

    /// <summary>One for those who began at a certain time, by what they have bought.</summary>
    public bool UpdateStateAsDiscover(bool triggerByPay)
    {
        if (!GameABTest.GetASQDiscover_isOpen() || !HasBegunInTime())
            return false;
        var (link, delay) = (GameABTest.GetASQDiscover_Link(), SecondsOf(GameABTest.GetASQDiscover_Time()));
        var hasPaid = BehaviorDataManager.Instance.GetPurchaseTotalCharge() > 0;
        // The order of the arms matters. Under FREE, somebody who hasn't paid gets the link. Once
        // a purchase makes hasPaid true, that arm no longer fits and the next one withdraws the
        // offer by setting an empty link. Without triggerByPay a paying player's offer stays as it
        // is.
        return GameABTest.GetASQDiscover_Payment() switch
        {
            ASQPaymentType.ALL => UpdateUrl(link, delay, NoLimit),
            ASQPaymentType.PAID when hasPaid => UpdateUrl(link, delay, NoLimit),
            ASQPaymentType.FREE when !hasPaid => UpdateUrl(link, delay, NoLimit),
            ASQPaymentType.FREE when triggerByPay && IsSet(link) => SetQuest("", 0, 0),
            ASQPaymentType.PAY when triggerByPay => AskBuyer(link, GameABTest.GetASQDiscover_Link1(), delay),
            _ => false,
        };
    }

    /// <summary>
    /// The parameters may hold the word "null" as text, which counts as unset just like an empty
    /// one.
    /// </summary>
    private static bool IsSet(string text) => text is not ("" or "null");

    /// <summary>
    /// A text that is no whole number gives 0, so the offer has no delay.
    /// </summary>
    private static int SecondsOf(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;

    /// <summary>A bound that isn't set is version 0, or no date; only as the newest would that bar anybody.</summary>
    private static bool HasBegunInTime()
    {
        var (version, newest) = (PlayerManager.GetVersionInfo(), GameABTest.GetASQDiscover_UserEnterVersion_Max());
        return !version.InstallVersionIsLessThan(GameABTest.GetASQDiscover_UserEnterVersion_Min())
            && !(IsSet(newest) && version.InstallVersionIsGreaterThan(newest))
            && !version.InstallDateIsLessThan(GameABTest.GetASQDiscover_UserEnterDate_Min())
            && !version.InstallDateIsGreaterThan(GameABTest.GetASQDiscover_UserEnterDate_Max());
    }

    /// <summary>Every purchase after the first asks anew.</summary>
    private bool AskBuyer(string first, string later, int delay) =>
        BehaviorDataManager.Instance.GetPurchaseSuccessCount() switch
        {
            1 => UpdateUrl(first, delay, PAY_QUEST_DURATION),
            > 1 => IsSet(later) && SetQuest(later, delay, PAY_QUEST_DURATION),
            _ => false,
        };

    /// <summary>
    /// The same link isn't set twice, or a repeated check would clear IsAnswered and ask again.
    /// AskBuyer goes past this for later purchases, which may repeat a link.
    /// </summary>
    private bool UpdateUrl(string url, int delay, int duration) =>
        IsSet(url) && url != info.Url && SetQuest(url, delay, duration);

    /// <summary>
    /// Replaces the whole offer at once and marks it unanswered. The result is always true, so a
    /// rule can return it directly.
    /// </summary>
    private bool SetQuest(string url, int delay, int duration)
    {
        (info.Url, info.QuestDelay, info.QuestDuration, info.IsAnswered) = (url, delay, duration, false);
        return true;
    }
}
