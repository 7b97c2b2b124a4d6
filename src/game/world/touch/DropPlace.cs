using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;

namespace OrvoGame.World;

/// <summary>What the player means who lets go of a thing somewhere.</summary>
internal static class DropPlace
{
    /// <summary>Beyond the screen, or on a window: what lies behind isn't meant. Those of lessons let it through.</summary>
    public static bool IsCovered(Vector2 screenPos) =>
        screenPos.X < 0 || screenPos.Y < 0 || screenPos.X > Host.Screen.Width || screenPos.Y > Host.Screen.Height
        || UIManager.FindOwner(Host.Input.Hit(screenPos)) is not (null or GuidePointerUI or RayCastMaskUI);

    /// <summary>
    /// The nearest first, and none more than half a tile away: fingers are thick, and a shore is easily missed.
    /// </summary>
    /// <param name="place">In the world.</param>
    public static Vector2Int[] TilesAt(Vector2 place)
    {
        var point = MatrixUtil.WorldToTilePos(place);
        var nearest = new Vector2Int((int)MathF.Floor(point.X + 0.5f), (int)MathF.Floor(point.Y + 0.5f));
        var off = point - nearest;
        var (x, y) = (new Vector2Int(off.X < 0 ? -1 : 1, 0), new Vector2Int(0, off.Y < 0 ? -1 : 1));
        var (near, far) = MathF.Abs(off.X) > MathF.Abs(off.Y) ? (x, y) : (y, x);
        return [nearest, nearest + near, nearest + far, nearest + near + far];
    }
}
