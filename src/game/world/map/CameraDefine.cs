namespace OrvoGame.World.Map;

/// <summary>
/// Sizes of the camera, each half the height in view. A scale tells the same for any screen: at 1 it shows at least
/// 7.2 by 12.8 units, as the canvas does its reference screen; a longer screen shows more along its longer side.
/// </summary>
public static class CameraDefine
{
    private const float PixelsPerUnit = 100;

    /// <summary>Times the usual one.</summary>
    private const float FarthestView = 1.5f;

    public static float BaseOrthographicSize =>
        Math.Max(Configure.WindowHeight, Configure.WindowWidth / Host.Screen.Aspect) / PixelsPerUnit / 2;

    public static float PreferCampCameraSize => ScaleToSize(Configure.Camera.PREFER_CAMP_CAMERA_SCALE);

    /// <summary>Locks lie over what is small.</summary>
    public static bool IsFar => Host.Camera!.OrthographicSize > FarthestView * PreferCampCameraSize;

    /// <param name="clear">The part of the view, from its middle, in which a place can well be seen.</param>
    public static bool IsOutside(Vector2 place, Vector2 clear)
    {
        var view = Host.Camera!.VisibleArea;
        var away = Vector2.Abs(place - view.Center) / view.Size * 2;
        return away.X > clear.X || away.Y > clear.Y;
    }

    public static void Init()
    {
        if (Host.Camera is { } camera)
            camera.OrthographicSize = BaseOrthographicSize;
    }

    /// <summary>The largest scale at which so much of the land is in view.</summary>
    public static float ScaleToShow(Vector2 size)
    {
        var ratio = new Vector2(Host.Screen.Aspect, 1) * (2 * BaseOrthographicSize) / size;
        return Math.Min(ratio.X, ratio.Y);
    }

    public static float ScaleToSize(float scale) => BaseOrthographicSize / scale;

    public static float SizeToScale(float size) => BaseOrthographicSize / size;
}
