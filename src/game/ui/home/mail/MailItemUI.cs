/*
 * Shows one mail in a row that is used again for others while scrolling. The click handler is
 * attached once and reads _info at the press, so it opens the mail that Show set last. Show has to
 * set every part of the row, since parts left alone would still show the mail before.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home.Mail;

namespace OrvoGame.UI.Home.Mail;

/// <summary>A row of the mailbox. Scrolling gives it one mail after another.</summary>
public sealed class MailItemUI
{
    private const int ShownRewards = 4;

    private readonly SceneObject _row;
    private MailItemInfo _info = null!;

    public MailItemUI(SceneObject row)
    {
        _row = row;
        row.AddButton(() => UIManager.OpenUI<MailDetailUI>(_info));
    }

    public void Show(int index, MailItemInfo mail)
    {
        _info = mail;
        _row.Name = $"MailItem_{index}";
        UIHelper.SetActive(_row, "RedDot", !mail.IsCollect);
        UIHelper.SetActive(_row, "Mask", mail.IsCollect);
        _row.SetSprite("IconBg/IconImg", mail.IsRead ? Configure.Mail.ReadIcon : Configure.Mail.UnReadIcon);
        _row.SetText("Title", mail.Title);
        _row.SetText("LastTime", MiscHelper.FormatMailDate(MiscHelper.GetNowTimeStamp() - mail.StartTime));
        UIHelper.SetActive(_row, "Expiration", mail.Expires());
        _row.SetText("Expiration/Time", MailLook.Expiry(mail));
        // A collected mail passes no rewards, which hides the whole reward strip.
        ShowRewards(mail.IsCollect ? [] : [.. mail.GetRewards()]);
    }

    private void ShowRewards((int ID, int Count)[] rewards)
    {
        UIHelper.SetActive(_row, "Reward", rewards.Length > 0);
        // Runs through all four cells so that leftovers are hidden: two rewards fill cells 0 and 1
        // and switch off 2 and 3. Rewards after the fourth aren't shown.
        for (var i = 0; i < ShownRewards; i++)
        {
            var path = $"Reward/Item{i}";
            UIHelper.SetActive(_row, path, i < rewards.Length);
            if (i >= rewards.Length)
                continue;
            _row.SetSprite(path, MailLook.Icon(_info, rewards[i].ID));
            _row.SetText(path + "/Count", MailLook.Count(_info, rewards[i].Count));
        }
    }
}
