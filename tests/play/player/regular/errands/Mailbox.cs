/*
 * Deals with the first new letter only; the next one keeps the errand due.
 */
using OrvoGame.Home;
using OrvoGame.Home.Mail;

namespace Tolvan.Play;

/// <summary>Reads each new letter, and takes what is in it.</summary>
internal sealed class Mailbox(Visit visit) : Errand(visit)
{
    public override bool IsDue => IsInFolder("Mail") && HomeManager.MailSys.GetAllMail().Exists(IsNew);

    public override void Do()
    {
        OpenFromFolder("Mail");
        var letters = HomeManager.MailSys.GetAllMail();
        var index = letters.FindIndex(IsNew);
        Visit.ScrollTo($"MailItem_{index}");
        Visit.Tap($"MailItem_{index}");
        // A letter that is unread but already collected has nothing to claim, so it is closed with
        // the other button.
        var button = letters[index].IsCollect ? "OKButton" : "ClaimButton";
        Claim(Deed.Mail, $"MailDetailUI/Dialog/{button}", () => !IsNew(letters[index]));
    }

    /// <summary>
    /// Both marks are needed, so Claim waits until the letter is read and collected.
    /// </summary>
    private static bool IsNew(MailItemInfo letter) => !letter.IsRead || !letter.IsCollect;
}
