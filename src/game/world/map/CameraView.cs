using OrvoFramework.Core.Event;

namespace OrvoGame.World.Map;

/// <summary>
/// What the camera shows: a centre that stays by the land, and a scale that stays when the window is resized. Every
/// change goes into the world's record.
/// </summary>
internal sealed class CameraView : IDisposable
{
    /// <summary>Near enough for the smallest isle.</summary>
    private const float NearestStart = 1;

    /// <summary>Beside the land for goal and buttons, and above it for what stands there and hovers over it.</summary>
    private static readonly Vector2 Room = new(7, 3.5f);

    private readonly Camera _camera = Host.Camera!;
    private readonly MapLayerInfo _info;
    private readonly CameraLimit _limit;

    /// <summary>
    /// Begins as the record says; at the given centre and scale where it says nothing of this map, and nearer where a
    /// lying screen shows all the land all the same.
    /// </summary>
    public CameraView(MapLayerInfo info, CameraLimit limit, Vector2 center, float scale)
    {
        _info = info;
        _limit = limit;
        if (Host.Screen.Aspect > 1)
            scale = Math.Max(scale, Math.Min(CameraDefine.ScaleToShow(limit.Size + Room), NearestStart));
        var saved = info.Position.AsVector2();
        if (Vector2.Distance(saved, limit.Nearest(saved)) < 0.001f && info.Scale > 0)
            (center, scale) = (saved, info.Scale);
        Place(center, scale);
        Host.Screen.Resized += OnResized;
    }

    public Vector2 Center { get; private set; }

    public float Scale { get; private set; }

    public float Size => CameraDefine.ScaleToSize(Scale);

    public float PixelsPerUnit => _camera.PixelsPerUnit;

    private SceneObject Rig => _camera.Object.Parent!;

    public void Set(Vector2 center, float scale)
    {
        var before = Scale;
        Place(center, scale);
        if (Scale != before)
            TellScale();
    }

    public void Move(Vector2 way) => Set(Center + way, Scale);

    /// <summary>What lies under the point of the screen stays there.</summary>
    public void Zoom(float scale, Vector2 screenPoint)
    {
        scale = Limited(scale);
        var offset = (screenPoint - new Vector2(Host.Screen.Width, Host.Screen.Height) / 2) / PixelsPerUnit;
        Set(Center + offset * (1 - Scale / scale), scale);
    }

    public void Dispose()
    {
        Host.Screen.Resized -= OnResized;
        Rig.LocalPosition = new Vector3(0, 0, Rig.LocalPosition.Z);
    }

    private float Limited(float scale) => Math.Clamp(scale, Farthest(), Configure.Camera.MAX_WORLD_CAMERA_SCALE);

    /// <summary>A lying screen can show all the land at once.</summary>
    private float Farthest()
    {
        const float Usual = Configure.Camera.MIN_WORLD_CAMERA_SCALE;
        return Host.Screen.Aspect > 1 ? Math.Min(Usual, CameraDefine.ScaleToShow(_limit.Size)) : Usual;
    }

    private void Place(Vector2 center, float scale)
    {
        Scale = Limited(scale);
        _camera.OrthographicSize = Size;
        Center = _limit.Nearest(center, _camera.VisibleSize);
        Rig.LocalPosition = new Vector3(Center, Rig.LocalPosition.Z);
        _info.SetPosition(Rig.LocalPosition);
        _info.SetScale(Scale);
    }

    private void OnResized()
    {
        Place(Center, Scale);
        TellScale();
    }

    private void TellScale() => EventManager.SendGuarded(new MapScaleChangedEvent(_camera.VisibleArea));
}
