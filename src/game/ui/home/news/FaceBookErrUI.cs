/*
 * Offers a close and a confirm button, which both do no more than dismiss the dialog.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI.Home;

/// <summary>The game's page can't be reached.</summary>
public sealed class FaceBookErrUI() : DialogUI(UIDepthMode.Top, 2)
{
    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/ConfirmButton", OnBack);
    }
}
