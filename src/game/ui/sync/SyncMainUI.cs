/*
 * Shows a summary of the local game beside that of the cloud save and starts the upload or
 * download that the player confirms. OnTick polls the transmitter, redraws the columns when the
 * cloud's answer changes, and moves the bar during a transfer. Both directions go through Ask,
 * which puts the dialog into its busy state if the transfer starts. OnTransferEnd brings the
 * buttons back, except after a successful download, which a restart follows.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Login;
using OrvoGame.Player.Sync;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.UI;

/// <summary>The game on this device beside the one in the cloud: the player chooses which replaces the other.</summary>
public sealed class SyncMainUI() : DialogUI(UIDepthMode.Top, 4)
{
    private const string Local = "Dialog/Content/Data/Local";
    private const string Server = "Dialog/Content/Data/Server";
    private const string Empty = "Dialog/Content/Data/Empty";
    private const string Logout = "Dialog/Content/LogoutButton";
    /// <summary>
    /// In characters; a longer cause is cut so that the toast stays readable.
    /// </summary>
    private const int LongestCause = 90;

    private readonly SyncSystem _syncSys = PlayerManager.SyncSys;
    private MaskedProgress _progressBar = null!;
    /// <summary>
    /// What the columns were last drawn from; OnTick compares it with Cloud to see whether they are
    /// out of date.
    /// </summary>
    private (SyncData? Summary, bool IsKnown) _shown;
    private bool _isBusy;

    private static LoginSystem Login => PlayerManager.LoginSys;

    /// <summary>
    /// The flag tells an empty cloud from one that hasn't answered, as both come without a summary.
    /// </summary>
    private (SyncData? Summary, bool IsKnown) Cloud =>
        (_syncSys.Transmitter.SyncData, _syncSys.Transmitter.IsServerKnown);

    protected override bool IsQuestion => true;

    protected override void OnOpen(object?[] paramsList)
    {
        _progressBar = GetComponent<MaskedProgress>("Dialog/Content/Info/ProgressBar")!;
        this.AddButton(Local + "/ConfirmButton", AskToUpload);
        this.AddButton(Server + "/ConfirmButton", AskToDownload);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton(Logout, SignOut);
        if (Login.LoginType != LoginEntityType.Firebase)
            this.SetText("Dialog/Content/Hint", Lang.Get(TextId.AskTakeCloudSave));
        RefreshColumns();
        // Sets the buttons for the idle state, and needs _progressBar from above.
        EnableInfo(false);
        Listen<SyncStateCompleteEvent>(OnTransferEnd);
    }

    /// <summary>Whoever leaves goes on playing, and must not have that taken away by a late download.</summary>
    protected override void OnClose()
    {
        // Only a download is cancelled; an upload leaves the local game as it is and may finish
        // after the dialog has gone.
        if (_syncSys.TransmitMode == SyncMode.Download)
            _syncSys.Transmitter.Cancel();
    }

    protected override void OnTick(float deltaTime)
    {
        // The cloud's summary can arrive while the dialog is open, so the columns can't be drawn
        // just once.
        if (_shown != Cloud)
            RefreshColumns();
        if (_isBusy)
            _progressBar.Progress = _syncSys.Transmitter.Progress;
    }

    private void RefreshColumns()
    {
        _shown = Cloud;
        Fill(Local, SyncTransmitter.GetLocalSummary(SyncTransmitter.GetGameTime()));
        SetActive(Server, _shown.Summary is not null);
        SetActive(Empty, _shown.Summary is null);
        if (_shown.Summary is { } summary)
            Fill(Server, summary);
        else
            this.SetText(Empty + "/Text", Lang.Get(_shown.IsKnown ? TextId.CloudIsEmpty : TextId.CloudUnreachable));
    }

    private void Fill(string column, SyncData summary)
    {
        this.SetText(column + "/Key/Count", MiscHelper.FormatNumber(summary.KeyCount));
        this.SetText(column + "/Npc/Count", MiscHelper.FormatNumber(summary.NpcCount));
        this.SetText(column + "/Gem/Count", MiscHelper.FormatNumber(summary.GemCount));
        this.SetText(column + "/Point/Count", MiscHelper.FormatNumber(summary.Point));
        // A negative time is shown as zero.
        this.SetText(column + "/GameTime/Count", MiscHelper.FormatDate(Math.Max(summary.GameTime, 0)));
    }

    private void EnableInfo(bool isBusy)
    {
        // While busy, every button is hidden, the closing one too, and the progress takes the
        // place of the hint. Upload is offered only to Firebase players, download to anyone.
        _isBusy = isBusy;
        _progressBar.Progress = 0;
        SetActive(Local + "/ConfirmButton", !isBusy && Login.LoginType == LoginEntityType.Firebase);
        SetActive(Server + "/ConfirmButton", !isBusy);
        SetActive("Dialog/CloseButton", !isBusy);
        SetActive(Logout, !isBusy && Login.IsLogin(LoginEntityType.Firebase));
        SetActive("Dialog/Content/Hint", !isBusy);
        SetActive("Dialog/Content/Info", isBusy);
    }

    private void AskToUpload()
    {
        // Asked again at the tap, because the button was last set by EnableInfo and the login may
        // have ended since.
        if (Login.IsLogin(LoginEntityType.Firebase))
            Ask(
                TextId.AskReplaceCloudSave, TextId.ReplaceIslandInCloud, () => _syncSys.UploadArchive("click"),
                TextId.CloudSaveFailed);
        else
            ToastHelper.Show(Lang.Get(TextId.CloudSaveFailed));
    }

    private void AskToDownload() =>
        Ask(TextId.FromCloud, TextId.ReplaceIslandHere, _syncSys.DownloadArchive, TextId.CloudUnreachable);

    private void Ask(int title, int question, Func<bool> start, int refusal)
    {
        MessageBoxHelper.ShowConfirmBox(title, question, answer =>
        {
            // The answer can come after this dialog has closed, and then no transfer may start.
            if (answer != MessageBoxButton.First || IsClosed)
                return;
            // start tells whether the transfer began. If it didn't, the dialog stays idle, the
            // buttons remain, and the toast gives the refusal.
            EnableInfo(start());
            if (!_isBusy)
                ToastHelper.Show(Lang.Get(refusal));
        });
    }

    private void OnTransferEnd(SyncStateCompleteEvent evt)
    {
        // The restart follows: the buttons would only flash up.
        if (evt is { Mode: SyncMode.Download, ErrorCode: SyncErrorCode.Ok })
            return;
        if (evt.ErrorCode != SyncErrorCode.Ok)
        {
            // A failed upload has one message; a failed download tells a save that couldn't be
            // unpacked from a cloud that couldn't be reached.
            var what = evt.Mode == SyncMode.Upload ? TextId.CloudSaveFailed
                : evt.ErrorCode == SyncErrorCode.UnZipFile ? TextId.CloudSaveUnusable
                : TextId.CloudUnreachable;
            var cause = _syncSys.TransmitStatus.ContentInfo;
            // The smaller length keeps the range inside the text: 30 characters are shown whole,
            // 200 are cut to 90.
            ToastHelper.Show($"{Lang.Get(what)}\n{cause[..Math.Min(cause.Length, LongestCause)]}");
        }
        else
        {
            // Only a finished upload gets here, so the cloud column must now show what was just
            // saved.
            RefreshColumns();
            ToastHelper.Show(Lang.Get(TextId.SavedInCloud));
        }
        EnableInfo(false);
    }

    private void SignOut()
    {
        Login.Logout();
        UIQueueHelper.Close(this);
        UIQueueHelper.Enqueue<LoginUI>();
    }
}
