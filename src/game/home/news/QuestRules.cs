using System.Globalization;
using OrvoGame.ABTest;
using OrvoGame.Data.Behavior;
using OrvoGame.Home;
using static OrvoGame.ABTest.ABTestData;

namespace OrvoGame.Player;

/// <summary>Who is asked what, by the test parameters.</summary>
internal sealed class QuestRules(QuestInfo info)
{
    public const int NoLimit = -1;
    private const int PAY_QUEST_DURATION = 48 * 3600;

    /// <summary>Whether there is a new offer. One that the second rule only puts back goes on as it was.</summary>
    public bool UpdateState()
    {
        var before = (info.Url, info.QuestDelay, info.QuestDuration, info.IsAnswered);
        UpdateStateAsVersion();
        UpdateStateAsDiscover(triggerByPay: false);
        if (info.Url != before.Url)
            return true;
        (_, info.QuestDelay, info.QuestDuration, info.IsAnswered) = before;
        return false;
    }

    /// <summary>One for those who began at a certain time, by what they have bought.</summary>
    public void UpdateStateAsDiscover(bool triggerByPay)
    {
        if (!GameABTest.GetASQDiscover_isOpen() || !HasBegunInTime())
            return;
        var (link, delay) = (GameABTest.GetASQDiscover_Link(), SecondsOf(GameABTest.GetASQDiscover_Time()));
        var hasPaid = BehaviorDataManager.Instance.GetPurchaseTotalCharge() > 0;
        switch (GameABTest.GetASQDiscover_Payment())
        {
            case ASQPaymentType.ALL:
            case ASQPaymentType.PAID when hasPaid:
            case ASQPaymentType.FREE when !hasPaid:
                UpdateUrl(link, delay, NoLimit);
                break;
            case ASQPaymentType.FREE when triggerByPay && IsSet(link):
                SetQuest("", 0, 0);
                break;
            case ASQPaymentType.PAY when triggerByPay:
                AskBuyer(link, GameABTest.GetASQDiscover_Link1(), delay);
                break;
        }
    }

    private static bool IsSet(string text) => text is not ("" or "null");

    private static int SecondsOf(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;

    /// <summary>One for each of the first days played.</summary>
    private void UpdateStateAsVersion()
    {
        var version = PlayerManager.GetVersionInfo();
        if (!GameABTest.GetASQVersion_isOpen() || version.GameDay == info.Days)
            return;
        info.Days = version.GameDay;
        var oldest = GameABTest.GetASQVersion_Min();
        var (link, delay) = (GameABTest.GetASQVersionDayLink(info.Days), SecondsOf(GameABTest.GetASQVersion_Time()));
        if (IsSet(oldest) && !version.InstallVersionIsLessThan(oldest))
            UpdateUrl(link, delay, NoLimit);
    }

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
    private void AskBuyer(string first, string later, int delay)
    {
        var purchases = BehaviorDataManager.Instance.GetPurchaseSuccessCount();
        if (purchases == 1)
            UpdateUrl(first, delay, PAY_QUEST_DURATION);
        else if (purchases > 1 && IsSet(later))
            SetQuest(later, delay, PAY_QUEST_DURATION);
    }

    private void UpdateUrl(string url, int delay, int duration)
    {
        if (IsSet(url) && url != info.Url)
            SetQuest(url, delay, duration);
    }

    private void SetQuest(string url, int delay, int duration) =>
        (info.Url, info.QuestDelay, info.QuestDuration, info.IsAnswered) = (url, delay, duration, false);
}
