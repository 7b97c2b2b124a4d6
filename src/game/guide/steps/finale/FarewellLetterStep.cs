using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.UI;
using OrvoGame.UI.Home.Mail;

namespace OrvoGame.Guide;

/// <summary>A letter from everybody, with a gift. It stays in the mailbox for as long as the player likes.</summary>
public sealed class FarewellLetterStep : GuideStep
{
    protected override void OnStart()
    {
        var letter = new MailItemInfo
        {
            ID = "great-lantern",
            Title = Lang.Get(TextId.FarewellTitle),
            Content = Lang.Get(TextId.FarewellLetter),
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
