using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Http.Mail;
using OrvoGame.Player;

namespace OrvoGame.Home.Mail;

/// <summary>The mailbox. It lives in the save, so it is there with and without a server.</summary>
public sealed class MailSystem : IDisposable
{
    private const int MostHidden = 10;
    private const int Day = 86400;

    /// <summary>The longest that a letter can be read.</summary>
    private const int LongestStay = 60 * Day;

    private readonly MailInfo _info = HomeManager.GetMailInfo();
    private readonly Subscriptions _events = new();

    public MailSystem()
    {
        _events.On<LoginEvent>(_ => InitMail());
        _events.On<DayChangedEvent>(_ => InitMail());
    }

    private List<MailItemInfo> Box => _info.MailList;

    /// <summary>What is out of date is only hidden: the clock may be wrong.</summary>
    private IEnumerable<MailItemInfo> Shown => Box.Where(static mail => !mail.IsDeleted && !IsExpired(mail));

    public void Dispose() => _events.Dispose();

    /// <summary>Asks for what is new. After a failure the next call asks for the same again.</summary>
    public void InitMail()
    {
        RemoveInvalidMail();
        if (!PlayerManager.LoginSys.IsLogin())
            return;
        var (last, now) = (_info.LastTimestamp, MiscHelper.GetNowTimeStamp());
        // A stamp that lies ahead is from a wrong clock, and would keep all letters away until then.
        var isRepeat = last > now + Day;
        MailHelper.GetMailList(
            isRepeat ? now - LongestStay : last, answer => Receive(answer, isRepeat || last != _info.LastTimestamp));
    }

    /// <summary>Unread before read, and the newest first.</summary>
    public List<MailItemInfo> GetAllMail() =>
        [.. Shown.OrderBy(static mail => mail.IsRead).ThenByDescending(static mail => mail.StartTime)];

    /// <summary>A letter from the camp itself. Nobody gets the same one twice.</summary>
    public void Post(MailItemInfo letter)
    {
        if (GetMailItemInfoByID(letter.ID) is null)
            Box.Add(letter);
        EventManager.SendGuarded<MailListRefreshEvent>();
    }

    public MailItemInfo? GetMailItemInfoByID(string id) => Box.Find(mail => mail.ID == id);

    public void SetMailReadByID(string id)
    {
        GetMailItemInfoByID(id)?.IsRead = true;
        EventManager.SendGuarded<MailListRefreshEvent>();
    }

    public void SetMailClaimByID(string id)
    {
        GetMailItemInfoByID(id)?.IsCollect = true;
        SetMailReadByID(id);
    }

    /// <summary>What still holds a gift stays.</summary>
    public void DeleteAllReadMail()
    {
        foreach (var mail in Box.Where(static mail => mail.IsCollect))
            mail.IsDeleted = true;
        EventManager.SendGuarded<MailListRefreshEvent>();
    }

    /// <summary>Of mail that is out of date, gifts go to the camp, and only the latest is kept.</summary>
    public void RemoveInvalidMail()
    {
        var isOpen = InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenMail);
        foreach (var mail in Box.FindAll(mail => isOpen && mail.HasReward() && IsExpired(mail)))
            if (!MailDataHandler.IsLockedForVersion(mail.ID))
                MailDataHandler.ClaimMailRewards(mail.ID);
        var past = Box.Where(static mail => IsExpired(mail) && (mail.IsCollect || !mail.HasReward()))
            .OrderByDescending(static mail => mail.EndTime).Skip(MostHidden).ToHashSet();
        Box.RemoveAll(past.Contains);
        var longAgo = MiscHelper.GetNowTimeStamp() - LongestStay;
        Box.RemoveAll(mail => mail.IsDeleted && !mail.Expires() && !mail.HasReward() && mail.StartTime < longAgo);
        EventManager.SendGuarded<MailPastEvent>();
    }

    public int GetCountOfReadMail() => Shown.Count(static mail => mail.IsRead);

    public int GetCountOfUnreadMail() => Shown.Count(static mail => !mail.IsRead);

    public int GetCountOfCollectedMail() => Shown.Count(static mail => mail.IsCollect);

    public int GetCountOfUncollectedMail() => Shown.Count(static mail => !mail.IsCollect);

    private static bool IsExpired(MailItemInfo mail) => mail.EndTime < MiscHelper.GetNowTimeStamp();

    /// <param name="isRepeat">The same has been asked for before. Else a deleted letter is sent anew.</param>
    private void Receive(MailItemListData? answer, bool isRepeat)
    {
        if (answer is null)
            return;
        var known = Box.Where(mail => isRepeat || !mail.IsDeleted).Select(static mail => mail.ID).ToHashSet();
        foreach (var data in answer.MailList ?? [])
        {
            if (data?.ToMail() is not { } mail)
                OLogger.OWarning("A mail that can't be delivered is skipped");
            else if (!IsExpired(mail) && known.Add(mail.ID))
            {
                Box.RemoveAll(deleted => deleted.ID == mail.ID);
                Box.Add(mail);
            }
        }

        _info.LastTimestamp = Math.Max(_info.LastTimestamp, answer.TimeStamp);
        Analyzer.ScrCamp.ShowMail(GetCountOfUnreadMail(), GetCountOfReadMail());
        EventManager.SendGuarded<MailListRefreshEvent>();
    }
}
