using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>Waits for an ad, for so many seconds, and then goes on one way or the other.</summary>
public sealed class AdLoadingUI() : BaseUI(UIDepthMode.Top, 100)
{
    private float _time;
    private Action? _callback;
    private ParticleSfx? _loadingSfx;

    protected override void OnOpen(object?[] paramsList)
    {
        _time = (float)paramsList[0]!;
        _callback = (Action?)paramsList[1];
        _loadingSfx = SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxCommon.EffLoading, isLoop: true);
    }

    protected override void OnTick(float deltaTime)
    {
        _time -= deltaTime;
        if (_time <= 0 || GameSDKManager.IsAdRewardReady())
            UIManager.CloseUI(this);
    }

    protected override void OnClose() => SfxManager.StopSfx(_loadingSfx, false);

    /// <summary>Goes on also when the back key has closed it.</summary>
    protected override void OnPlayCloseAnimation(Action callback)
    {
        callback();
        _callback?.Invoke();
    }
}
