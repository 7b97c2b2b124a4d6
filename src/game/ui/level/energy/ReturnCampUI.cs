/*
 * Asks a player short of energy whether to travel to the camp. Back and the close button only
 * report and close; confirm closes the dialog and hands the trip to Ferry, with a callback that
 * reads the energy when it runs, not at the click.
 */
using OrvoFramework.Game;
using OrvoGame.Home;

namespace OrvoGame.UI.Level;

/// <summary>Out of energy, the player is shown the way home.</summary>
public sealed class ReturnCampUI() : DialogUI(UIDepthMode.Top, 1)
{
    public override void OnBack()
    {
        Analyzer.DlgBackCamp.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/ConfirmButton", OnConfirmBtnClick);
        Analyzer.DlgBackCamp.Show(HomeManager.GetUserPower());
    }

    private void OnConfirmBtnClick()
    {
        UIQueueHelper.Close(this);
        Ferry.ToCamp(static () => Analyzer.DlgBackCamp.ClickPlay(HomeManager.GetUserPower()));
    }
}
