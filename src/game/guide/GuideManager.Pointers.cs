/*
 * Opens the masks and hands that point at something on the screen, and closes them. The overloads
 * by name look up an active object and pass it to the overloads by target. Those measure its area,
 * open the UI through the overloads by position, and then make it follow the target. A missing
 * target gives null and opens nothing, so callers must expect null from both.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>Masks and hands. Those on a widget stay with it; without the widget nothing is shown.</summary>
public static partial class GuideManager
{
    /// <param name="guideId">Its row has the tip; below 1 for none.</param>
    public static GuideMaskUI ShowMask(
        Vector2 position, Vector2 size, GuideArrowDirection arrowDir, int guideId, bool isCenterClickOn,
        GuideMaskShape maskShape)
    {
        // Without a row the mask gets 0 as its text and a zero tip position.
        var row = guideId < 1 ? null : ConfigManager.Guide[guideId];
        var mask = UIManager.OpenUI<GuideMaskUI>(guideId)!;
        mask.Set(position, size, arrowDir, row?.Des ?? 0, ParsePercent(row?.Position), isCenterClickOn, maskShape);
        return mask;
    }

    public static GuideMaskUI? ShowMask(
        SceneObject? target, GuideArrowDirection arrowDir, int guideId, bool isCenterClickOn, GuideMaskShape maskShape)
    {
        if (!target.Exists())
            return null;
        var area = GuideTarget.GetArea(target);
        var mask = ShowMask(area.Center, area.Size, arrowDir, guideId, isCenterClickOn, maskShape);
        mask.Follow(target);
        return mask;
    }

    public static GuideMaskUI? ShowMask(
        string name, GuideArrowDirection arrowDir, int guideId, bool isCenterClickOn, GuideMaskShape maskShape) =>
        ShowMask(Host.Scene.FindActive(name), arrowDir, guideId, isCenterClickOn, maskShape);

    public static GuideHandUI ShowHand(Vector2 position, Vector2 size, bool blockEvent)
    {
        var hand = UIManager.OpenUI<GuideHandUI>()!;
        hand.ShowClickUI(position, size, blockEvent);
        return hand;
    }

    public static GuideHandUI? ShowHand(SceneObject? target, Vector2 offset, bool blockEvent)
    {
        if (!target.Exists())
            return null;
        var area = GuideTarget.GetArea(target);
        var hand = ShowHand(area.Center + offset, area.Size, blockEvent);
        // The offset is passed on again, so that following keeps the hand as far from the centre
        // as it was opened.
        hand.Follow(target, offset);
        return hand;
    }

    public static GuideHandUI? ShowHand(string name, Vector2 offset, bool blockEvent) =>
        ShowHand(Host.Scene.FindActive(name), offset, blockEvent);

    /// <summary>
    /// Several masks can be open at once, so each one found is asked to close after its effect.
    /// </summary>
    public static void HideMask() => UIManager.FindAllUI<GuideMaskUI>().ForEach(HideMask);

    public static void HideMask(GuideMaskUI? ui) => ui?.CloseAfterEffect();

    public static void HideHand() => UIManager.CloseUI<GuideHandUI>();

    /// <summary>
    /// Turns whole percents into fractions: "50,25" gives (0.5, 0.25). Null, a part that is no
    /// whole number, or any count of parts but two gives zero.
    /// </summary>
    private static Vector2 ParsePercent(string? place) =>
        place?.Split(',') is [var x, var y] && int.TryParse(x, out var left) && int.TryParse(y, out var bottom)
            ? new Vector2(left, bottom) / 100
            : Vector2.Zero;
}
