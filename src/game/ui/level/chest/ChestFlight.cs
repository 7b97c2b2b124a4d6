/*
 * Sends a chest's picture along a curve to the camp button of the navigation bar, shrinking it on
 * the way and handing the bar's shake to the flight as its callback.
 */
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>Shows where a chest has gone: its picture flies to the button that leads home.</summary>
internal static class ChestFlight
{
    private const float Seconds = 0.6f;

    /// <param name="from">A place in the world.</param>
    public static void ToCamp(SceneObject parent, Vector3 from, AssetUri? icon)
    {
        // The bar is looked up first, so no item is created when there is nowhere to fly. Either
        // one missing means no flight.
        if (UIManager.FindUI<NavigationUI>() is not { } bar
            || AssetManager.CreateTemplateSync(ResDefine.UiLevel.ChestFlyItem) is not { } item)
            return;
        item.SetParent(parent);
        UIHelper.ReplaceSprite(item.Get<Image>(), false, icon);
        SfxManager.PlayParticleSfx(item, ResDefine.SfxLevel.EffStarGet1);
        // All three points are converted to the parent's canvas, with the middle of the screen
        // between start and goal.
        var curve = BezierCurveFactory.CreateBezierCurve(
            UIHelper.WorldPosToCanvasPos(parent, from),
            UIHelper.ScreenPosToCanvasPos(parent, new Vector2(Host.Screen.Width, Host.Screen.Height) / 2),
            UIHelper.WorldPosToCanvasPos(parent, bar.GetCampNodePosition()),
            BezierCurveModulateMode.None);
        MiscHelper.PlayFlyItem(item, curve, Seconds, bar.PlayCampShake);
        // Takes as long as the flight, so the picture reaches half size on arrival.
        Tween.On(item).Scale(0.5f, Seconds, Ease.InCubic);
    }
}
