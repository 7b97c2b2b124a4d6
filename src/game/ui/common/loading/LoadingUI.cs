using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>A spinner while something is under way. Given a time, it waits no longer than that.</summary>
public sealed class LoadingUI() : BaseUI(UIDepthMode.Top, 50)
{
    private float _timeLeft = float.PositiveInfinity;

    protected override void OnOpen(object?[] paramsList)
    {
        if (paramsList is [float delay and > 0, ..])
            _timeLeft = delay;
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxCommon.EffLoading, isLoop: true);
    }

    protected override void OnTick(float deltaTime)
    {
        _timeLeft -= deltaTime;
        if (_timeLeft <= 0)
            UIManager.CloseUI(this);
    }
}
