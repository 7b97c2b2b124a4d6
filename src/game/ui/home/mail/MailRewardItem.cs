/*
 * Adds a cell for one reward to an opened mail; if the mail is for a newer version, a mystery icon
 * and text stand in for the reward's own.
 */
using OrvoGame.Home.Mail;
using Resource;

namespace OrvoGame.UI.Home.Mail;

/// <summary>One reward of an opened mail.</summary>
internal static class MailRewardItem
{
    public static void Add(SceneObject parent, MailItemInfo mail, int id, int count)
    {
        var item = parent.AddCell(ResDefine.UiHomeMail.MailRewardItem, $"MailItem_{parent.ChildCount}");
        // Only the picture that fits the mail's state is switched on and made clickable.
        var picture = item.Find(mail.IsCollect ? "GetImage" : "Image")!;
        picture.SetActive(true);
        picture.SetSprite(MailLook.Icon(mail, id));
        item.SetText("Count", MailLook.Count(mail, count));
        if (mail.IsForNewerVersion())
            ElementDetailHelper.AddClickEvent(
                picture, Lang.Get(TextId.MysteryThing), Configure.Mail.UnknownItemIcon, -1,
                Lang.Get(TextId.MysteryThingExplained));
        else
            ElementDetailHelper.AddClickEvent(picture, id);
    }
}
