using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The view was zoomed; the rectangle is in world units.</summary>
public sealed class MapScaleChangedEvent(Rect cameraRect) : BaseEvent
{
    public Rect CameraRect { get; } = cameraRect;
}
