using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>The mist behind which the world is changed. Whoever opens it closes it.</summary>
public sealed class ReadyUI() : BaseUI(UIDepthMode.Top, 80)
{
    private const float CoverTime = 0.3f;
    private const float LiftTime = 0.25f;

    /// <summary>Height by width of the picture.</summary>
    private const float Ratio = 1.625f;

    protected override void OnOpen(object?[] paramsList)
    {
        TimerManager.AddTimer(CoverTime, (Action?)paramsList[0], 1);
        MiscHelper.FixedBackgroundScale(UITransform, Ratio);
        ExecuteMotion("Mist", new FadeInMotion(CoverTime / 2));
    }

    protected override void OnPlayCloseAnimation(Action callback) =>
        Tween.On(FindChild("Mist")!).Fade(0, LiftTime).Call(callback);
}
