using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI.Guide;

/// <summary>The tapping hand of both hand windows. It goes with its holder.</summary>
internal static class GuideHand
{
    /// <summary>As seen from the finger's tip.</summary>
    public static readonly Vector2 Palm = new(53, -35);

    public static void Play(SceneObject holder, HandMotionType motion)
    {
        var effect = motion switch
        {
            HandMotionType.ClickElement or HandMotionType.ClickUI => ResDefine.SfxGuide.EffGuideClick,
            HandMotionType.DoubleClickElement => ResDefine.SfxGuide.EffGuideDoubleclick,
            _ => null,
        };
        SfxManager.PlayParticleSfx(holder, effect, isLoop: true, Palm);
    }
}
