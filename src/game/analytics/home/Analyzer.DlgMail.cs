/*
 * Reports the dlg_mail dialog; show and click_close put unread before read, so 3 unread and 10
 * read give "3_10", while the claim and delete actions carry one count.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class DlgMail
    {
        private const string Name = "dlg_mail";

        public static void Show(int unread, int read) => Send(Name, "show", $"{unread}_{read}");

        public static void ClickClaimall(int count) => Send(Name, "click_claimall", $"{count}");

        public static void ClickDelete(int count) => Send(Name, "click_delete", $"{count}");

        public static void ClickClose(int unread, int read) => Send(Name, "click_close", $"{unread}_{read}");
    }
}
