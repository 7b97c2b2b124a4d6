using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>The banner for a worker of the highest level.</summary>
public sealed class SupperSprellUI() : BaseUI(UIDepthMode.Top, 60)
{
    protected override void OnOpen(object?[] paramsList)
    {
        if (SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxCommon.EffRareBanner, finished: OnBack) is null)
            OnBack();
    }
}
