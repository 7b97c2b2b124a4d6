using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;

namespace OrvoGame.World;

/// <summary>What the player means who lets go of a thing somewhere.</summary>
internal static class DropPlace
{
    /// <summary>In tiles, beyond a shore: fingers are thick.</summary>
    private const float Reach = 0.35f;

    /// <summary>Beyond the screen, or on a window: what lies behind isn't meant. Those of lessons let it through.</summary>
    public static bool IsCovered(Vector2 screenPos) =>
        screenPos.X < 0 || screenPos.Y < 0 || screenPos.X > Host.Screen.Width || screenPos.Y > Host.Screen.Height
        || UIManager.FindOwner(Host.Input.Hit(screenPos)) is not (null or GuidePointerUI or RayCastMaskUI);

    /// <summary>That below the place, and those that it misses by little, the nearest first; some come twice.</summary>
    /// <param name="place">In the world.</param>
    public static Vector2Int[] TilesAt(Vector2 place)
    {
        var point = MatrixUtil.WorldToTilePos(place);
        var below = new Vector2Int((int)MathF.Floor(point.X + 0.5f), (int)MathF.Floor(point.Y + 0.5f));
        var off = point - below;
        var (x, y) = (new Vector2Int(Beside(off.X), 0), new Vector2Int(0, Beside(off.Y)));
        var (near, far) = MathF.Abs(off.X) > MathF.Abs(off.Y) ? (x, y) : (y, x);
        return [below, below + near, below + far, below + near + far];
    }

    private static int Beside(float off) => MathF.Abs(off) > 0.5f - Reach ? MathF.Sign(off) : 0;
}
