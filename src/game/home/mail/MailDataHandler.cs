/*
 * Takes letters from unread to read to claimed, on top of the MailSystem that holds them. An id
 * that is not in the box changes nothing. MailSystem calls back into ClaimMailRewards for expired
 * gifts, so that method must also work for mail that is no longer shown.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler;

public static class MailDataHandler
{
    private static MailSystem Mails => HomeManager.MailSys;

    /// <summary>A mail without rewards is dealt with by that.</summary>
    public static void ReadMail(string id)
    {
        if (Mails.GetMailItemInfoByID(id) is not { IsRead: false } mail)
            return;
        // A letter with a gift is only marked read; SetMailClaimByID would also set IsCollect, and
        // ClaimMailRewards would then refuse to pay.
        if (mail.HasReward())
            Mails.SetMailReadByID(id);
        else
            Mails.SetMailClaimByID(id);
    }

    public static bool IsLockedForVersion(string id) =>
        Mails.GetMailItemInfoByID(id) is { } mail && mail.IsForNewerVersion() && mail.HasReward();

    /// <summary>True when rewards have gone to the camp.</summary>
    public static bool ClaimMailRewards(string id)
    {
        if (Mails.GetMailItemInfoByID(id) is not { IsCollect: false } mail)
            return false;
        if (IsLockedForVersion(id))
        {
            OLogger.OError($"Mail {id} reward is for min version {mail.MinVersion}");
            return false;
        }
        // Set before the orbs are pushed, so that a second claim made meanwhile returns false and
        // pays nothing.
        mail.IsCollect = true; // told below, when all is there
        foreach (var (reward, count) in mail.GetRewards())
            HomeManager.PushOrb(reward, count, TextId.MailGift, LootOrbQuality.Level1, needShowSfx: false);
        Mails.SetMailClaimByID(id);
        return mail.HasReward();
    }

    /// <inheritdoc cref="ClaimMailRewards"/>
    public static bool ClaimAllMailRewards()
    {
        var hasPaid = false;
        foreach (var mail in Mails.GetAllMail())
        {
            ReadMail(mail.ID);
            // The |= operator does not short-circuit, so later letters are still claimed once
            // hasPaid is true.
            hasPaid |= ClaimMailRewards(mail.ID);
        }
        EventManager.SendGuarded<MailListRefreshEvent>();
        return hasPaid;
    }
}
