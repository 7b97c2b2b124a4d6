using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.UI;
using OrvoGame.UI.Home.Mail;

namespace OrvoGame.Guide;

/// <summary>A letter from everybody, with a gift. It stays in the mailbox for as long as the player likes.</summary>
public sealed class FarewellLetterStep : GuideStep
{
    private const int Title = 48290;
    private const int Text = 48291;

    protected override void OnStart()
    {
        var letter = new MailItemInfo
        {
            ID = "great-lantern",
            Title = Lang.Get(Title),
            Content = Lang.Get(Text),
            RewardList = [Configure.Home.FAREWELL_GIFT],
            RewardCountList = [1],
            StartTime = MiscHelper.GetNowTimeStamp(),
            EndTime = MailItemInfo.Never,
        };
        HomeManager.MailSys.Post(letter);
        UIQueueHelper.Enqueue<MailDetailUI>(HomeManager.MailSys.GetMailItemInfoByID(letter.ID));
        Finish();
    }
}
