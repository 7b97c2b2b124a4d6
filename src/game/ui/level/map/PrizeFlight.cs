/*
 * Sends an item flying over a parent object and calls back when it lands. ChestToCamp builds on
 * Play for a chest that goes to the camp button of the navigation bar.
 */
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>Shows where a prize goes: it sparkles over the level map, in a bow towards the screen's middle.</summary>
internal static class PrizeFlight
{
    private const float ChestTime = 0.6f;

    /// <summary>Both ends are places in the world.</summary>
    public static SceneObject Play(
        SceneObject parent, AssetUri template, Vector3 from, Vector3 to, float seconds, Action landed)
    {
        var item = parent.AddCell(template);
        SfxManager.PlayParticleSfx(item, ResDefine.SfxLevel.EffStarGet1);
        // The curve is laid in the parent's canvas space, so both ends and the screen's middle,
        // towards which it bends, are converted first.
        var curve = BezierCurveFactory.CreateBezierCurve(
            UIHelper.WorldPosToCanvasPos(parent, from),
            UIHelper.ScreenPosToCanvasPos(parent, new Vector2(Host.Screen.Width, Host.Screen.Height) / 2),
            UIHelper.WorldPosToCanvasPos(parent, to),
            BezierCurveModulateMode.None);
        MiscHelper.PlayFlyItem(item, curve, seconds, landed);
        return item;
    }

    public static void ChestToCamp(SceneObject parent, AssetUri? icon)
    {
        // Without the bar the flight has no target and is left out.
        if (UIManager.FindUI<NavigationUI>() is not { } bar)
            return;
        var item = Play(
            parent, ResDefine.UiLevel.ChestFlyItem, parent.Position, bar.GetCampNodePosition(), ChestTime,
            bar.PlayCampShake);
        item.SetSprite(icon);
        // The shrinking takes as long as the flight, so the item lands at half size.
        Tween.On(item).Scale(0.5f, ChestTime, Ease.InCubic);
    }
}
