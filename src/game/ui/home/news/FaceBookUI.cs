/*
 * Leaves the content of the invitation and the visit itself to SocialPage, which gets this dialog
 * both times, and adds the buttons and the reports of showing, joining and closing.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI.Home;

/// <summary>Invites the player to the game's page.</summary>
public sealed class FaceBookUI() : DialogUI(UIDepthMode.Top, 2)
{
    public override void OnBack()
    {
        Analyzer.DlgFaceBookGroup.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        Analyzer.DlgFaceBookGroup.Show();
        SocialPage.ShowState(this);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/ConnectButton", OnConnectClick);
    }

    private void OnConnectClick()
    {
        Analyzer.DlgFaceBookGroup.ClickJoin();
        SocialPage.Visit(this);
    }
}
