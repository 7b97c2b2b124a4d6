using OrvoFramework.Game;

namespace OrvoGame.World.Map;

/// <summary>What is carried to the edge of the screen takes the view along.</summary>
internal sealed class CameraEdge
{
    /// <summary>In pixels. A mouse gets there easily, and what lies beside it is land to play on.</summary>
    private const float MouseBorder = 25;

    /// <summary>How far from the nearer edges the press has been, so that nothing runs away that is taken up there.</summary>
    private Vector2 _depth;

    /// <summary>Zero while there is no way to go.</summary>
    public Vector2 Velocity { get; private set; }

    private static Vector2 Screen => new(Host.Screen.Width, Host.Screen.Height);

    public void Press(EventSystemData evt)
    {
        Leave();
        _depth = Vector2.Min(evt.Location, Screen - evt.Location);
    }

    public void Drag(EventSystemData evt)
    {
        var (before, after) = (evt.Location, Screen - evt.Location);
        _depth = Vector2.Max(_depth, Vector2.Min(before, after));
        var usual = evt.IsMouse ? new Vector2(MouseBorder) : Screen * Configure.Camera.WORLD_CAMERA_EDGE_MOVE_PERCENT;
        var border = Vector2.Min(usual, _depth / 2);
        Velocity = Configure.Camera.WORLD_CAMERA_EDGE_MOVE_SPEED
            * new Vector2(Side(before.X, after.X, border.X), Side(before.Y, after.Y, border.Y));
    }

    public void Leave() => Velocity = Vector2.Zero;

    private static int Side(float before, float after, float border) => before < border ? -1 : after < border ? 1 : 0;
}
