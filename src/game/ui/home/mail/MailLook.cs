using System.Globalization;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home.Mail;
using Resource;

namespace OrvoGame.UI.Home.Mail;

/// <summary>What the mailbox and an opened mail show alike.</summary>
internal static class MailLook
{
    public static string Expiry(MailItemInfo mail) =>
        MiscHelper.GetDateTimeByTimeStamp(mail.EndTime).ToString("MM-dd-yyyy", CultureInfo.InvariantCulture);

    public static AssetUri? Icon(MailItemInfo mail, int reward) =>
        mail.IsForNewerVersion() ? Configure.Mail.UnknownItemIcon : WorldHelper.GetElementOrNpcIconUri(reward);

    public static string Count(MailItemInfo mail, int count) =>
        mail.IsForNewerVersion() ? "" : RewardCell.FormatCount(count);

    /// <summary>The orbs land behind the mailbox, so it has to say that they did.</summary>
    public static void CheerClaim()
    {
        SfxManager.PlayParticleSfx(UIManager.FindUI<MailUI>()?.UITransform, ResDefine.SfxHome.EffMailClaim);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        ToastHelper.Show(Lang.Get(TextId.GiftsLanded));
    }
}
