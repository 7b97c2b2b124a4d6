using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home.Mail;
using Resource;

namespace OrvoGame.UI.Home.Mail;

/// <summary>A row of the mailbox. Scrolling gives it one mail after another.</summary>
public sealed class MailItemUI
{
    private const int ShownRewards = 4;
    private const int LeastAge = 3600;

    private MailItemInfo _info = null!;

    public MailItemUI() => Row.AddButton(() => UIManager.OpenUI<MailDetailUI>(_info));

    public SceneObject Row { get; } = AssetManager.CreateTemplateSync(ResDefine.UiHomeMail.MailItemUI)!;

    public void Show(int index, MailItemInfo mail)
    {
        _info = mail;
        Row.Name = $"MailItem_{index}";
        UIHelper.SetActive(Row, "RedDot", !mail.IsCollect);
        UIHelper.SetActive(Row, "Mask", mail.IsCollect);
        SetPicture("IconBg/IconImg", mail.IsRead ? Configure.Mail.ReadIcon : Configure.Mail.UnReadIcon);
        Row.SetText("Title", mail.Title);
        Row.SetText(
            "LastTime", MiscHelper.FormatMailDate(Math.Max(MiscHelper.GetNowTimeStamp() - mail.StartTime, LeastAge)));
        Row.SetText("Expiration/Time", MailLook.Expiry(mail));
        ShowRewards(mail.IsCollect ? [] : [.. mail.GetRewards()]);
    }

    private void ShowRewards((int ID, int Count)[] rewards)
    {
        UIHelper.SetActive(Row, "Reward", rewards.Length > 0);
        for (var i = 0; i < ShownRewards; i++)
        {
            var path = $"Reward/Item{i}";
            UIHelper.SetActive(Row, path, i < rewards.Length);
            if (i >= rewards.Length)
                continue;
            SetPicture(path, MailLook.Icon(_info, rewards[i].ID));
            Row.SetText(path + "/Count", MailLook.Count(_info, rewards[i].Count));
        }
    }

    private void SetPicture(string path, AssetUri? uri) =>
        UIHelper.ReplaceSprite(UIHelper.GetComponent<Image>(Row, path), false, uri);
}
