using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.World.Element;

/// <summary>A tap gives the player one of the areas that are sold.</summary>
public sealed class ElementUnlockFogHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick()
    {
        if (!int.TryParse(Params, out var chunkID) || !Configure.World.FogPaidInfo.ContainsKey(chunkID))
        {
            LogBadParams();
            return;
        }
        PlayerManager.GetHomeInfo().AddPaidChunk(chunkID);
        EventManager.Send(new KeyStateChangedEvent());
        Master.PopSelf();
        ToastHelper.Show(Lang.Get(700));
    }
}
