/*
 * Shows one mail in full and lets the player claim its rewards. OnOpen takes the mail from the
 * first parameter, marks it as read and fills the dialog; Claim passes the mail's ID to
 * MailDataHandler and closes the window. A collected mail gets an OK button in place of the claim
 * button.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Home.Mail;

namespace OrvoGame.UI.Home.Mail;

/// <summary>An opened mail. Opened with its <see cref="MailItemInfo"/>.</summary>
public sealed class MailDetailUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const string Letter = "Dialog/ContentScroll/Viewport/Content";

    private MailItemInfo _info = null!;

    private int[] Rewards => _info.RewardList ?? [];

    private int[] Counts => _info.RewardCountList ?? [];

    public override void OnBack()
    {
        Analyzer.DlgReadMail.ClickClose(_info.ID);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _info = (MailItemInfo)paramsList[0]!;
        // Comes before ReadMail, so that the report tells the state the mail had before this
        // opening.
        Analyzer.DlgReadMail.ShowFrom(_info.ID, _info.IsRead ? 1 : 0, _info.IsCollect ? 1 : 0);
        Analyzer.DlgReadMail.Show(_info.ID, Rewards, Counts);
        MailDataHandler.ReadMail(_info.ID);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/OKButton", OnBack);
        this.AddButton("Dialog/ClaimButton", Claim);
        this.SetText("Dialog/Title/NameText", _info.Title);
        this.SetText(Letter + "/MailContent", _info.Content);
        this.SetText(Letter + "/Sender/Time", MailLook.Expiry(_info));
        SetActive(Letter + "/Sender/Time", _info.Expires());
        SetActive(Letter + "/Sender/Expiration", _info.Expires());
        SetActive("Dialog/ClaimButton", !_info.IsCollect);
        SetActive("Dialog/OKButton", _info.IsCollect);
        SetActive("Dialog/Reward", _info.HasReward());
        foreach (var (id, count) in _info.GetRewards())
            MailRewardItem.Add(FindChild("Dialog/Reward")!, _info, id, count);
        // Comes last, because the texts and reward cells added above decide how much room the
        // layout needs.
        Host.Layout.Rebuild(DialogTrans);
    }

    private void Claim()
    {
        Analyzer.DlgReadMail.ClickClaim(_info.ID, Rewards, Counts, _info.IsForNewerVersion());
        // A mail locked for this version only brings a toast and leaves the window open. Past this
        // check the window closes whether or not the claim succeeds, and only a success is
        // cheered.
        if (MailDataHandler.IsLockedForVersion(_info.ID))
        {
            ToastHelper.Show(Lang.Get(TextId.NeedsNewerVersion));
            return;
        }
        if (MailDataHandler.ClaimMailRewards(_info.ID))
            MailLook.CheerClaim();
        UIQueueHelper.Close(this);
    }
}
