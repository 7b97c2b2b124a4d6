using OrvoFramework.Game;
using OrvoGame.Http.Notify;

namespace OrvoGame.UI;

/// <summary>
/// The server's notice. One that may not be closed leads only to the store, or out of the game; if it names a store
/// that isn't there, it can be closed after all.
/// </summary>
public sealed class NotifyUI() : DialogUI(UIDepthMode.Top, 30)
{
    private NotifyData _notice = null!;

    private bool HasStore => _notice.VersionButtonIsShow && Links.IsPage(Configure.ID.AppUrl);

    private bool CanClose => _notice.CloseButtonIsShow || (_notice.VersionButtonIsShow && !HasStore);

    public override void OnBack()
    {
        if (!CanClose)
            return;
        Analyzer.DlgUpdate.ClickClose(_notice.VersionButtonIsShow);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _notice = (NotifyData)paramsList[0]!;
        this.SetText("Dialog/Version/OldVersion", Lang.Get(TextId.YourVersion, AppInfo.Version));
        this.SetText("Dialog/Version/NewVersion", Lang.Get(TextId.NewVersion, _notice.NewestVersion!));
        this.SetText("Dialog/Desc/Viewport/Content/Text", _notice.ContentText!);
        this.AddButton("Dialog/ConfirmButton", OnUpdateClick);
        this.AddButton("Dialog/CloseButton", OnBack);
        SetActive("Dialog/CloseButton", CanClose);
        SetActive("Dialog/Version", _notice.VersionButtonIsShow);
        SetActive("Dialog/ConfirmButton", HasStore);
        Analyzer.DlgUpdate.Show(_notice.VersionButtonIsShow, _notice.CloseButtonIsShow);
    }

    private void OnUpdateClick()
    {
        Analyzer.DlgUpdate.ClickUpdate(_notice.CloseButtonIsShow);
        Links.Open(Configure.ID.AppUrl);
    }
}
