using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Helper;
using OrvoGame.Http.Mail;
using OrvoGame.Player;

namespace OrvoGame.Home.Mail;

/// <summary>The mailbox. It lives in the save, so it is there with and without a server.</summary>
public sealed class MailSystem : IDisposable
{
    private readonly MailInfo _info = HomeManager.GetMailInfo();
    private readonly Subscriptions _events = new();

    public MailSystem()
    {
        Box.RemoveAll(IsExpired);
        _events.On<LoginEvent>(OnLogin);
    }

    private List<MailItemInfo> Box => _info.MailList;

    public void Dispose() => _events.Dispose();

    /// <summary>Asks for what is new. After a failure the next call asks for the same again.</summary>
    public void InitMail()
    {
        if (!PlayerManager.LoginSys.IsLogin())
            return;
        var since = _info.LastTimestamp;
        MailHelper.GetMailList(since, answer =>
        {
            // An overtaken answer would bring back what has been claimed and deleted since.
            if (answer is not null && since == _info.LastTimestamp)
                Receive(answer);
        });
    }

    /// <summary>Unread before read, and the newest first.</summary>
    public List<MailItemInfo> GetAllMail()
    {
        RemoveInvalidMail();
        return [.. Box.OrderBy(static mail => mail.IsRead).ThenByDescending(static mail => mail.StartTime)];
    }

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
        Box.RemoveAll(static mail => mail.IsCollect);
        EventManager.SendGuarded<MailListRefreshEvent>();
    }

    public void RemoveInvalidMail()
    {
        Box.RemoveAll(IsExpired);
        EventManager.SendGuarded<MailPastEvent>();
    }

    public int GetCountOfReadMail() => Box.Count(static mail => mail.IsRead);

    public int GetCountOfUnreadMail() => Box.Count - GetCountOfReadMail();

    public int GetCountOfCollectedMail() => Box.Count(static mail => mail.IsCollect);

    public int GetCountOfUncollectedMail() => Box.Count - GetCountOfCollectedMail();

    private static bool IsExpired(MailItemInfo mail) => mail.EndTime < MiscHelper.GetNowTimeStamp();

    private void OnLogin(LoginEvent evt) => InitMail();

    private void Receive(MailItemListData answer)
    {
        var known = Box.Select(static mail => mail.ID).ToHashSet();
        foreach (var data in answer.MailList ?? [])
        {
            if (data?.ToMail() is not { } mail)
                OLogger.OWarning("A mail that can't be delivered is skipped");
            else if (!IsExpired(mail) && known.Add(mail.ID))
                Box.Add(mail);
        }

        // An answer without a stamp must not make the next one bring all letters again.
        if (answer.TimeStamp > 0)
            _info.LastTimestamp = answer.TimeStamp;
        Analyzer.ScrCamp.ShowMail(GetCountOfUnreadMail(), GetCountOfReadMail());
        EventManager.SendGuarded<MailListRefreshEvent>();
    }
}
