using OrvoFramework.Game;
using OrvoGame.Home;

namespace OrvoGame.UI.Level;

/// <summary>No more energy fits in. Opened with the name of the place that asks for it.</summary>
public sealed class UserPowerFullUI() : DialogUI(UIDepthMode.Top, 0)
{
    public override void OnBack()
    {
        Analyzer.DlgPower.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Dialog/BgImage/PowerText", $"{HomeManager.GetUserPower()}");
        this.AddButton("Dialog/ConfirmButton", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
        Analyzer.DlgPower.ShowFrom(HomeManager.GetUserPower(), (string)paramsList[0]!);
        Analyzer.DlgPower.Show(0, 0, false);
    }
}
