namespace Tolvan.Engine;

/// <summary>The one camera, looking along +z; it draws map and windows alike.</summary>
public sealed class Camera : Component, IPlacementListener
{
    private float _orthographicSize = 6.4f;

    /// <summary>Half the visible height in world units.</summary>
    public float OrthographicSize
    {
        get => _orthographicSize;
        set
        {
            if (_orthographicSize == value)
                return;
            _orthographicSize = value;
            OnPlacementChanged();
        }
    }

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

    /// <summary>A point of the screen in the space of an object, whatever its canvas, turn and scale.</summary>
    public Vector2 ScreenToLocal(Vector2 point, SceneObject space)
    {
        var local = space.WorldToLocal(ScreenToWorld(new Vector3(point, 0)));
        return new Vector2(local.X, local.Y);
    }

    public void OnPlacementChanged()
    {
        if (Host.Camera == this)
            Host.RootCanvas?.Follow();
    }

    protected override void OnCreate()
    {
        Host.Camera ??= this;
        OnPlacementChanged();
    }
}
