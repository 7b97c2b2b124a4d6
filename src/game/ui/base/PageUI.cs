using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>A window that fills the screen, and rises a little as it comes. Meanwhile the world stands still.</summary>
public abstract class PageUI(UIDepthMode mode, int index) : BaseUI(mode, index)
{
    private const float OpenTime = 0.18f;
    private const float CloseTime = 0.12f;

    /// <summary>So far its sky reaches over the rim of the screen.</summary>
    private const float Rise = 40;

    protected override void OnPlayOpenAnimation(Action callback)
    {
        UITransform.GetOrAdd<CanvasGroup>().Alpha = 0;
        UITransform.Rect!.AnchoredPosition = new Vector2(0, -Rise);
        Tween.On(UITransform).Fade(1, OpenTime);
        Tween.On(UITransform).To(Channel.Place, Vector4.Zero, OpenTime, Ease.OutCubic).Call(callback);
    }

    /// <summary>A press is already for what lies behind.</summary>
    protected override void OnPlayCloseAnimation(Action callback)
    {
        Tween.StopAll(UITransform);
        UITransform.Get<RayCaster>()!.Enabled = false;
        Tween.On(UITransform).Fade(0, CloseTime, Ease.Linear).Call(callback);
    }
}
