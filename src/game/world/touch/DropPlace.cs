using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;

namespace OrvoGame.World;

/// <summary>
/// Where something goes that the player carries and lets go: to the land below, or to the last land that it came over
/// while that is near. Clearly away from both is nowhere.
/// </summary>
/// <param name="begin">Where it was taken up.</param>
/// <param name="takes">Whether it may lie there.</param>
internal sealed class DropPlace(GameWorld world, WorldLocation begin, Predicate<WorldLocation> takes)
{
    /// <summary>In tiles, beside the land: fingers are thick, and hands are careless.</summary>
    private const float Nearby = 1;

    private readonly float _reach = Nearby + Math.Max(begin.Size.X, begin.Size.Y) / 2f;
    private WorldLocation _last = begin;

    /// <summary>Beside the screen or on a window. Buttons and counters let it through.</summary>
    public static bool IsOffMap(Vector2 screenPos) => !IsInView(screenPos) || IsOnWindow(screenPos);

    /// <param name="place">In the world, where its anchor is.</param>
    public WorldLocation? Find(Vector2 screenPos, Vector2 place)
    {
        if (IsOnWindow(screenPos))
            return null;
        if (IsInView(screenPos) && _last.NewPos(world.GetTileIndexWithWorldPos(place)) is var below && takes(below))
            _last = below;
        return Vector2.Distance(MatrixUtil.WorldToTilePos(place), _last.Position) <= _reach ? _last : null;
    }

    private static bool IsInView(Vector2 screenPos) =>
        screenPos.X >= 0 && screenPos.Y >= 0 && screenPos.X <= Host.Screen.Width && screenPos.Y <= Host.Screen.Height;

    private static bool IsOnWindow(Vector2 screenPos) => UIManager.FindOwner(Host.Input.Hit(screenPos))
        is { IsPermanent: false } and not (GuidePointerUI or RayCastMaskUI);
}
