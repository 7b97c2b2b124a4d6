/*
 * Ends a lost challenge: the confirm button and the back action share OnBack, which has
 * Ferry.Cross run the leaving of the level and then the closing of the window.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Home;

/// <summary>The end of a lost challenge. The only way on is to the level map.</summary>
public sealed class ChallengeFailUI() : DialogUI(UIDepthMode.Top, 5)
{
    protected override bool IsQuestion => true;

    public override void OnBack() => Ferry.Cross(() =>
    {
        LevelManager.LeaveLevel(true);
        UIQueueHelper.Close(this);
    });

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/ConfirmButton", OnBack);
        // The pointer to the shop appears only when the shop has something to show.
        SetActive("Dialog/GoShop", PlayerManager.ShopSys.GetShopCount() > 0);
        UIHelper.AddCanvasLayer(DialogTrans, UICanvas.SortingOrder + 5);
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxEffLevelFail.EffLevelFail, true);
    }
}
