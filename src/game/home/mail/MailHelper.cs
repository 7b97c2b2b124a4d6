using System.Globalization;

namespace OrvoGame.Http.Mail;

public static class MailHelper
{
    /// <param name="time">The stamp of the last answer.</param>
    public static void GetMailList(long time, Action<MailItemListData?> onSuccess) =>
        HttpManager.GetAsync(string.Format(CultureInfo.InvariantCulture, Configure.Http.MAIL, time), onSuccess);
}
