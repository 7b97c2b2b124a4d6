using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.UI;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>How an element answers the finger.</summary>
internal static class ElementFeedback
{
    /// <summary>So often it is said in words; then hearts will do.</summary>
    private const int HomecomingsToExplain = 5;

    /// <summary>Where its toasts appear.</summary>
    public static Vector2 Above(ElementMainEntity element) => element.Position + Vector2.UnitY;

    /// <summary>Nothing shows on an element that is gone.</summary>
    public static void PlayTapEffect(ElementMainEntity element) =>
        SfxManager.PlayParticleSfx(element, ResDefine.SfxWorld.EffDoubleClick, position: element.MiddleOffset);

    /// <summary>It has been carried to the ground of its kind.</summary>
    public static void PlayHomecoming(ElementMainEntity element)
    {
        SfxManager.PlayParticleSfx(element, ResDefine.SfxWorld.EffNpcMerge, position: element.MiddleOffset);
        var before = Host.Preferences.GetInt(PlayerPrefsKey.Homecomings);
        if (before >= HomecomingsToExplain)
            return;
        Host.Preferences.Set(PlayerPrefsKey.Homecomings, before + 1);
        ToastHelper.ShowScene(
            Lang.Get(element.Fission?.IsIdle == true ? TextId.HomeAtLast : TextId.AtHomeHere), Above(element));
    }
}
