using OrvoFramework.Game;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI.Home;

/// <summary>Thanks for the first visit to the game's page. Every way of closing it takes the gems.</summary>
public sealed class FaceBookOKUI() : DialogUI(UIDepthMode.Top, 2)
{
    private const string Prize = "Dialog/Content/Panel/FirstOK";

    public override void OnBack()
    {
        if (FaceBookDataHandler.GetFaceBookReward() is > 0 and var gems)
            CurrencyHelper.PlayFlyAnimation(CurrencyType.Gem, gems, FindChild(Prize + "/Image")!.Position.AsVector2());
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText(Prize + "/Count", SocialPage.RewardText);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/ConfirmButton", OnBack);
    }
}
