/*
 * Lists the player's mails and offers to claim or delete them together. The RowList asks for its
 * rows by index into _mailList, so RefreshMail renews both in one go. Mail events only set
 * _isStale, and the next OnTick does the repaint. ClaimAll and AskToDelete change the mails but
 * don't repaint by themselves.
 */
using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using Resource;

namespace OrvoGame.UI.Home.Mail;

/// <summary>The mailbox: a row for each mail.</summary>
public sealed class MailUI() : DialogUI(UIDepthMode.Top, 1)
{
    /// <summary>The first row's red dot sticks out.</summary>
    private const float HeadRoom = 1;

    private readonly MailSystem _sys = HomeManager.MailSys;
    private List<MailItemInfo> _mailList = [];
    private RowList<MailItemUI> _list = null!;
    private bool _isStale;

    public override void OnBack()
    {
        Analyzer.DlgMail.ClickClose(_sys.GetCountOfUnreadMail(), _sys.GetCountOfReadMail());
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _list = new RowList<MailItemUI>(
            FindChild("Dialog/MailItemContent")!, ResDefine.UiHomeMail.MailItemUI, static row => new MailItemUI(row),
            (row, index) => row.Show(index, _mailList[index]));
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/DeleteButton", AskToDelete);
        this.AddButton("Dialog/ClaimButton", ClaimAll);
        // Comes before the listening and the first RefreshMail, so the rows are filled without the
        // removed mails and no event from the removal marks them stale.
        _sys.RemoveInvalidMail();
        Listen<MailListRefreshEvent>(OnRefresh);
        Listen<MailPastEvent>(OnRefresh);
        RefreshMail();
        Analyzer.DlgMail.Show(_sys.GetCountOfUnreadMail(), _sys.GetCountOfReadMail());
    }

    protected override void OnTick(float deltaTime)
    {
        if (_isStale)
            RefreshMail();
    }

    /// <summary>One press may change every mail; the rows are filled once for all of that.</summary>
    private void OnRefresh() => _isStale = true;

    private void RefreshMail()
    {
        _isStale = false;
        // The old number has to be read before the list is replaced. Going from 5 to 4 calls Show
        // with the new number, while equal numbers only refill the rows.
        var count = _mailList.Count;
        _mailList = _sys.GetAllMail();
        if (count == _mailList.Count)
            _list.Refresh();
        else
            _list.Show(_mailList.Count, headRoom: HeadRoom);
        SetActive("Dialog/NoMail", _mailList.Count == 0);
        Offer("Delete", _mailList.Count > 0);
        Offer("Claim", _sys.GetCountOfUncollectedMail() > 0);
    }

    /// <summary>
    /// Each action has two objects, of which one shows at a time: "Delete" switches between
    /// Dialog/DeleteButton and Dialog/DeleteNoButton.
    /// </summary>
    private void Offer(string action, bool isPossible)
    {
        SetActive($"Dialog/{action}Button", isPossible);
        SetActive($"Dialog/{action}NoButton", !isPossible);
    }

    private void ClaimAll()
    {
        // A locked mail brings a toast but doesn't stop the claim, which goes on below.
        if (_mailList.Exists(static mail => MailDataHandler.IsLockedForVersion(mail.ID)))
            ToastHelper.Show(Lang.Get(TextId.NeedsNewerVersion));
        // Counted ahead of the removal and the claim, since both can lower the number.
        Analyzer.DlgMail.ClickClaimall(_sys.GetCountOfUncollectedMail());
        _sys.RemoveInvalidMail(); // a letter can run out in the open box
        if (MailDataHandler.ClaimAllMailRewards())
            MailLook.CheerClaim();
    }

    private void AskToDelete() =>
        MessageBoxHelper.ShowMailDeleteBox(
            Lang.Get(TextId.AskDeleteReadMail), Lang.Get(TextId.UnclaimedMailStays),
            Lang.Get(TextId.No), Lang.Get(TextId.Yes), button =>
            {
                // Only the second button, labelled Yes, deletes; any other answer leaves the mails
                // alone.
                if (button != MessageBoxButton.Second)
                    return;
                Analyzer.DlgMail.ClickDelete(_sys.GetCountOfCollectedMail());
                _sys.DeleteAllReadMail();
            });
}
