namespace OrvoGame.World.Map;

/// <summary>
/// Sizes of the camera, each half the height in view. A scale tells the same for any screen: at 1 it is 7.2 units wide.
/// </summary>
public static class CameraDefine
{
    private const float PixelsPerUnit = 100;

    public static float BaseOrthographicSize => Configure.WindowWidth / PixelsPerUnit / 2 / Host.Screen.Aspect;

    public static float PreferCampCameraSize => ScaleToSize(Configure.Camera.PREFER_CAMP_CAMERA_SCALE);

    public static void Init()
    {
        if (Host.Camera is { } camera)
            camera.OrthographicSize = BaseOrthographicSize;
    }

    /// <summary>On a wider screen a smaller scale, which shows the height that this one shows on ours.</summary>
    public static float FitHeight(float scale) =>
        scale * Math.Min(Configure.WindowWidth / Configure.WindowHeight / Host.Screen.Aspect, 1);

    public static float ScaleToSize(float scale) => BaseOrthographicSize / scale;

    public static float SizeToScale(float size) => BaseOrthographicSize / size;
}
