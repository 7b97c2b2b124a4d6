using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The world is still complete.</summary>
public sealed class PreUnloadWorldEvent(int worldIndex) : BaseEvent
{
    public int WorldIndex { get; } = worldIndex;
}
