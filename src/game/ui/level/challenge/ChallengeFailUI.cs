using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Level;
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
        UIHelper.AddCanvasLayer(DialogTrans, UICanvas.SortingOrder + 5);
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxEffLevelFail.EffLevelFail, true);
    }
}
