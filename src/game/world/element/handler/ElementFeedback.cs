using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>How an element answers the finger.</summary>
internal static class ElementFeedback
{
    private const int AtHomeText = 46500;

    /// <summary>Where its toasts appear.</summary>
    public static Vector2 Above(ElementMainEntity element) => element.Position + Vector2.UnitY;

    /// <summary>Nothing shows on an element that is gone.</summary>
    public static void PlayTapEffect(ElementMainEntity element) =>
        SfxManager.PlayParticleSfx(element, ResDefine.SfxWorld.EffDoubleClick, position: element.MiddleOffset);

    /// <summary>It has been carried to the ground of its kind.</summary>
    public static void PlayHomecoming(ElementMainEntity element)
    {
        SfxManager.PlayParticleSfx(element, ResDefine.SfxWorld.EffNpcMerge, position: element.MiddleOffset);
        ToastHelper.ShowScene(Lang.Get(AtHomeText), Above(element));
    }
}
