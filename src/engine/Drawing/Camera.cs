namespace Tolvan.Engine;

/// <summary>The one camera, looking along +z; it draws map and windows alike.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the visible height in world units.</summary>
    public float OrthographicSize { get; set; } = 6.4f;

    public Vector2 VisibleSize => new Vector2(Host.Screen.Aspect, 1) * (2 * OrthographicSize);

    /// <summary>Pixels of a world unit.</summary>
    public float PixelsPerUnit => Host.Screen.Height / (2 * OrthographicSize);

    public Rect VisibleArea
    {
        get
        {
            var size = VisibleSize;
            var position = Object.Position;
            return new Rect(position.X - size.X / 2, position.Y - size.Y / 2, size.X, size.Y);
        }
    }

    /// <summary>x and y in pixels, z is the depth before the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var position = Object.Position;
        var middle = new Vector2(Host.Screen.Width, Host.Screen.Height) / 2;
        var offset = new Vector2(point.X - position.X, point.Y - position.Y) * PixelsPerUnit;
        return new Vector3(middle + offset, point.Z - position.Z);
    }

    /// <summary>z is the depth before the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var position = Object.Position;
        var middle = new Vector2(Host.Screen.Width, Host.Screen.Height) / 2;
        var offset = (new Vector2(point.X, point.Y) - middle) / PixelsPerUnit;
        return new Vector3(position.X + offset.X, position.Y + offset.Y, position.Z + point.Z);
    }

    protected override void OnCreate() => Host.Camera ??= this;
}
