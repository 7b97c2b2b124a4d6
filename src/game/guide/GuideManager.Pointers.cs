using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.UI.Guide;

namespace OrvoGame.Guide;

/// <summary>Masks and hands. Those on a widget stay with it.</summary>
public static partial class GuideManager
{
    /// <param name="guideId">Its row has the tip.</param>
    public static GuideMaskUI ShowMask(
        Vector2 position, Vector2 size, GuideArrowDirection arrowDir, int guideId, GuideMaskShape maskShape)
    {
        var row = ConfigManager.Guide[guideId];
        var mask = UIManager.OpenUI<GuideMaskUI>()!;
        mask.Set(position, size, arrowDir, row?.Des ?? 0, ParsePercent(row?.Position), maskShape);
        return mask;
    }

    public static GuideMaskUI ShowMask(
        SceneObject target, GuideArrowDirection arrowDir, int guideId, GuideMaskShape maskShape)
    {
        var area = GuideTarget.GetArea(target);
        var mask = ShowMask(area.Center, area.Size, arrowDir, guideId, maskShape);
        mask.Follow(target);
        return mask;
    }

    public static GuideHandUI ShowHand(SceneObject target)
    {
        var area = GuideTarget.GetArea(target);
        var hand = UIManager.OpenUI<GuideHandUI>()!;
        hand.ShowClickUI(area.Center, area.Size);
        hand.Follow(target);
        return hand;
    }

    public static void HideMask() => UIManager.FindAllUI<GuideMaskUI>().ForEach(static mask => mask.CloseAfterEffect());

    public static void HideHand() => UIManager.CloseUI<GuideHandUI>();

    private static Vector2 ParsePercent(string? place) =>
        place?.Split(',') is [var x, var y] && int.TryParse(x, out var left) && int.TryParse(y, out var bottom)
            ? new Vector2(left, bottom) / 100
            : Vector2.Zero;
}
