using OrvoFramework.Game;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>How an element answers the finger.</summary>
internal static class ElementFeedback
{
    /// <summary>Where its toasts appear.</summary>
    public static Vector2 Above(ElementMainEntity element) => element.Position + Vector2.UnitY;

    /// <summary>Nothing shows on an element that is gone.</summary>
    public static void PlayTapEffect(ElementMainEntity element) =>
        SfxManager.PlayParticleSfx(element, ResDefine.SfxWorld.EffDoubleClick, position: element.MiddleOffset);
}
